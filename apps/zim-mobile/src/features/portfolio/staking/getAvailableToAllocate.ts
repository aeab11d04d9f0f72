import type { Balances } from '@veltra/api/apiSlice/actions/balances'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { AmountsByAsset } from '@veltra/earn/selectors'
import { getUnbondingSeconds } from '@veltra/earn/terms'
import { getAvailableBalance } from '@veltra/portfolio/balances/availableBalance'

type Inputs = Parameters<typeof getAvailableBalance>

/** An asset that the user could put to work now. */
export interface AvailableToStake {
  assetId: string
  balance: string
  /** Per cent a year. */
  reward: string
  stakingAssetId: string
  unbondingSeconds: number | null
  /** The id of the strategy. */
  method: string
}

/** What the user holds enough of to allocate it. */
export const getAvailableToAllocate = (
  strategies: readonly (EarnStrategy & { formattedCombinedAPR: string })[],
  balances: Balances,
  openOrders: Inputs[1],
  nftOffers: Inputs[3],
  openOrdersError: Inputs[4],
  parsePair: Inputs[5],
  /** What earns already, and still counts in the balance. */
  onHold: AmountsByAsset,
  getConvertedPriceToUsd: (asset: string) => number | null | undefined,
): readonly AvailableToStake[] =>
  strategies.flatMap(strategy => {
    const { id, asset, can_allocate, user_min_allocation, formattedCombinedAPR } = strategy
    const balance = Number(balances[asset]?.balance ?? 0)
    const available =
      getAvailableBalance(asset, openOrders, balance, nftOffers, openOrdersError, parsePair, onHold[asset]) ??
      0
    const value = available * (getConvertedPriceToUsd(asset) ?? 1)
    if (!can_allocate || balance <= 0 || value <= Number(user_min_allocation ?? 0)) return []
    return {
      assetId: asset,
      balance: String(available),
      reward: formattedCombinedAPR,
      stakingAssetId: asset,
      unbondingSeconds: getUnbondingSeconds(strategy),
      method: id,
    }
  })
