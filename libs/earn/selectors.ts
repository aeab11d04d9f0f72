import type { ParameterizedSelector, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

interface OfAsset {
  assetName: string
}

/** The value of all allocations in the user's currency; null until they have loaded. */
export const earnAllocatedBalanceSelector: Selector<number | null> = toCome(
  'The value of what earns',
  () => 0,
)
/** The value of what is allocated and still counts as spot balance; null until it has loaded. */
export const earnOnHoldBalanceSelector: Selector<number | null> = toCome(
  'The value of what earns within the spot balance',
  () => 0,
)
export const earnAllocatedBalanceForAssetSelector: ParameterizedSelector<OfAsset, number> = toCome(
  'How much of an asset earns',
  () => 0,
)
/** How much of the asset is allocated and still counts as spot balance. */
export const earnOnHoldBalanceForAssetSelector: ParameterizedSelector<OfAsset, number> = toCome(
  'How much of an asset earns within the spot balance',
  () => 0,
)
export const isEarnListStrategiesLoadingFirstTimeSelector: Selector<boolean> = toCome(
  'The strategies to earn with, loading',
  () => false,
)
export const portfolioBalanceEarnHasErrorSelector: Selector<boolean> = toCome(
  'Whether what earns failed to load',
  () => false,
)
