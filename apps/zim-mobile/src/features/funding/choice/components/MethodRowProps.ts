import type { FundingMode } from '@veltra/funding/fundingMode'

export interface MethodRowProps {
  assetId: string
  type?: FundingMode
  isUnavailable?: boolean
}
