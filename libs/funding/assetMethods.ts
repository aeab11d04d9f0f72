import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { createAction } from '@veltra/framework/createAction'
import type { ParameterizedSelector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import type { FundingMode } from './fundingMode'

/** Skipped when they are loaded already, unless forced. */
export const loadAssetDepositMethods = createAction(
  'DEPOSIT/LOAD_ASSET_DEPOSIT_METHODS',
  (asset: string, force?: boolean) => ({ asset, force }),
)
export const loadWithdrawalMethods = createAction(
  'WITHDRAWAL/LOAD_METHODS',
  (asset: string, force?: boolean) => ({ asset, force }),
)

/** Absent while the asset's methods are not loaded. */
export const selectedCryptoMethodSelector: ParameterizedSelector<
  { assetName: string },
  DepositMethod | undefined
> = toCome('How an asset is deposited', () => undefined)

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
