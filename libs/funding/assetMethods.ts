import { toCome } from '@veltra/framework/toCome'
import type { FundingMode } from './fundingMode'

interface AssetFunding {
  /** A common name. */
  asset: string
  mode: FundingMode
}

/** Gives what makes funding begin with this asset. */
export const useInitializeAssetFundingSDKState: (funding: AssetFunding) => () => void = toCome(
  'Funding that begins with an asset',
  () => () => undefined,
)
