import { toCome } from '@veltra/framework/toCome'
import type { FundingMode } from './fundingMode'

interface AssetFunding {
  /** A common name. */
  asset: string
  mode: FundingMode
}

/** Whether there is a way to deposit or withdraw the asset; no `data` until that is known. */
export const useIsAssetHasFundingMethods: (funding: AssetFunding) => { data?: boolean } = toCome(
  'Which assets can be deposited and withdrawn',
  () => ({ data: true }),
)

/** Gives what makes funding begin with this asset. */
export const useInitializeAssetFundingSDKState: (funding: AssetFunding) => () => void = toCome(
  'Funding that begins with an asset',
  () => () => undefined,
)
