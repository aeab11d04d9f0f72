import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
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

type Allocations = readonly EarnAllocation[]
const NO_ALLOCATIONS: Allocations = Object.freeze([])

/** Absent until they have loaded. */
export const earnAllocationsItemsSelector: Selector<Allocations | undefined> = toCome(
  'What the user has allocated to earn',
  () => NO_ALLOCATIONS,
)
/** Without what can be used at any time, which the spot balance holds. */
export const earnAllocationsItemsNoFlexSelector: Selector<Allocations | undefined> = toCome(
  'What the user has allocated to earn for a time',
  () => NO_ALLOCATIONS,
)
/** Those with an amount that is on its way into the strategy or out of it. */
export const earnAllocationsPendingSelector: Selector<Allocations | undefined> = toCome(
  'What is about to earn, or no longer',
  () => NO_ALLOCATIONS,
)
export const earnAllocationsPendingByAssetSelector: ParameterizedSelector<OfAsset, Allocations> = toCome(
  'What of an asset is about to earn, or no longer',
  () => NO_ALLOCATIONS,
)
/** In the user's currency; null until it has loaded. */
export const earnTotalRewardsSelector: Selector<number | null> = toCome('All that was earned', () => 0)
