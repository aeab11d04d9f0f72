import type { FundingMode } from '@veltra/funding/fundingMode'

export interface MethodRowProps {
  assetId: string
  type?: FundingMode
  isUnavailable?: boolean
  /** The one whose press waits until it is known what it leads to. */
  waiting?: string
  setWaiting: (depositMethod?: string) => void
}
