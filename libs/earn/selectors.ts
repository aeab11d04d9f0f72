import { groupBy } from 'es-toolkit/array'
import { mapValues } from 'es-toolkit/object'
import { createSelector } from 'reselect'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnAllocation } from '@veltra/api/operations/earnRecords'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { ParameterizedSelector, RootState, Selector } from '@veltra/framework/state'
import { earnListAllocations, earnListStrategies } from './actions'
import { earnErrorForActionType, earnStrategiesSelector } from './strategies'

interface OfAsset {
  assetName: string
}
type Allocations = readonly EarnAllocation[]

type GetAmount = (allocation: EarnAllocation) => string | undefined

const sumOf = (allocations: Allocations, getAmount: GetAmount) =>
  allocations.reduce((sum, allocation) => sum.add(getAmount(allocation) || 0), new NumberValue(0)).toNumber()

// What the user has allocated

/** With those that the user has left, which still tell what they have earned. */
const allAllocationsSelector = ({ earn }: RootState): Allocations | undefined => earn.earnAllocations?.items

const isMoving = ({ amount_allocated: { pending, bonding, unbonding } }: EarnAllocation) =>
  [pending, bonding, unbonding].some(amount => Number(amount?.native ?? 0) > 0)

/** Absent until they have loaded. */
export const earnAllocationsItemsSelector = createSelector([allAllocationsSelector], allocations =>
  allocations?.filter(it => Number(it.amount_allocated.total.native) > 0 || isMoving(it)),
)
export const hasEarnAllocationsItemsSelector = (state: RootState) =>
  !!earnAllocationsItemsSelector(state)?.length
/** In which the values of the allocations are told. */
export const earnAllocationsConvertedAsset = ({ earn }: RootState) => earn.earnAllocations?.converted_asset

export const earnAllocationsByStrategySelector = createSelector(
  [earnAllocationsItemsSelector],
  (allocations): Readonly<Partial<Record<string, EarnAllocation>>> =>
    Object.fromEntries((allocations ?? []).map(allocation => [allocation.strategy_id, allocation])),
)
export const earnAllocationByStrategyId = (state: RootState, { strategyId }: { strategyId: string }) =>
  earnAllocationsByStrategySelector(state)[strategyId]

/** Without what can be used at any time, which the spot balance holds. */
export const earnAllocationsItemsNoFlexSelector = createSelector(
  [earnAllocationsItemsSelector, earnStrategiesSelector],
  (allocations, strategies): Allocations | null => {
    const flexible = new Set(
      strategies?.filter(({ lock_type }) => lock_type.type === 'flex').map(({ id }) => id),
    )
    return (
      allocations?.filter(
        // Allocations may come before the strategies.
        ({ strategy_id, auto_allocate_enabled }) => !auto_allocate_enabled && !flexible.has(strategy_id),
      ) ?? null
    )
  },
)

/** What earns, or will. The exchange also counts in the total what is on its way back. */
export const getEarningAmount = ({ amount_allocated: { total, unbonding } }: EarnAllocation) =>
  new NumberValue(total.native || 0).subtract(unbonding?.native || 0).toString()

// On its way into a strategy or out of it

export const earnAllocationsPendingSelector = createSelector([earnAllocationsItemsSelector], allocations =>
  allocations?.filter(isMoving),
)
export const earnAllocationsPendingByAssetSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  ({ assetName }) =>
    createSelector([earnAllocationsPendingSelector], (allocations): Allocations =>
      (allocations ?? []).filter(({ native_asset }) => native_asset === assetName),
    ),
)

export type AmountsByAsset = Readonly<Partial<Record<string, number>>>

const sumByAsset = (allocations: Allocations | null | undefined, getAmount: GetAmount): AmountsByAsset =>
  mapValues(
    groupBy(allocations ?? [], ({ native_asset }) => native_asset),
    ofAsset => sumOf(ofAsset, getAmount),
  )

/** What is on its way back to the spot balance, by asset. */
export const earnAllocationsUnbondingSelector = createSelector([earnAllocationsItemsSelector], allocations =>
  sumByAsset(allocations, ({ amount_allocated }) => amount_allocated.unbonding?.native),
)
export const getUnbondingBalance = (asset: string, unbonding: AmountsByAsset) => unbonding[asset] ?? 0

// The last request to put something in, and the last to take something out

/** True once the exchange has accepted it. */
export const earnAllocateStrategyResultSelector = ({ earn }: RootState) => earn.allocateStrategyResult
export const earnDeallocateStrategyResultSelector = ({ earn }: RootState) => earn.deallocateStrategyResult
/** False once the exchange has carried it out. */
export const earnAllocateStrategyStatusPendingSelector = ({ earn }: RootState) =>
  earn.allocateStrategyStatusPending
export const earnDeallocateStrategyStatusPendingSelector = ({ earn }: RootState) =>
  earn.deallocateStrategyStatusPending

// Amounts. What earns by itself stays in the spot balance, and is counted there alone.

/** After a change of the user's currency the values of the old one stay until the allocations have come again. */
const areInUsersCurrencySelector = (state: RootState) => {
  const currency = earnAllocationsConvertedAsset(state)
  return !currency || getCommonAssetName(currency) === getCommonAssetName(quoteSelector(state))
}

const createValueSelector = (
  allocationsSelector: Selector<Allocations | null | undefined>,
  getValue: GetAmount,
): Selector<number | null> =>
  createSelector([allocationsSelector, areInUsersCurrencySelector], (allocations, areInUsersCurrency) =>
    allocations && areInUsersCurrency ? sumOf(allocations, getValue) : null,
  )

const createAmountSelector = (getAmount: GetAmount): ParameterizedSelector<OfAsset, number> =>
  createCachedSelector(
    ({ assetName }) => assetName,
    ({ assetName }) =>
      createSelector([earnAllocationsItemsNoFlexSelector], allocations =>
        sumOf(allocations?.filter(({ native_asset }) => native_asset === assetName) ?? [], getAmount),
      ),
  )

/** The exchange tells the value of the total alone. */
const getValueOf = (amount: string | undefined, { total }: EarnAllocation['amount_allocated']) =>
  amount && Number(total.native)
    ? new NumberValue(amount).multiply(total.converted).divide(total.native).toString()
    : undefined

/** The value of all allocations in the user's currency; null until they have loaded. */
export const earnAllocatedBalanceSelector = createValueSelector(
  earnAllocationsItemsNoFlexSelector,
  ({ amount_allocated }) => amount_allocated.total.converted,
)
export const earnAllocatedBalanceForAssetSelector = createAmountSelector(
  ({ amount_allocated }) => amount_allocated.total.native,
)
/** In the user's currency; null until it has loaded. */
export const earnTotalRewardsSelector = createValueSelector(
  allAllocationsSelector,
  ({ total_rewarded }) => total_rewarded.converted,
)

const getOnHold: GetAmount = ({ amount_allocated }) => amount_allocated.legacy_held_on_spot?.native

/** How much of the asset is allocated, or on its way back, and still counts as spot balance. */
export const earnOnHoldBalanceForAssetSelector = createAmountSelector(getOnHold)
/** The same of all assets that have such an amount. */
export const earnOnHoldBalancesSelector = createSelector([earnAllocationsItemsNoFlexSelector], allocations =>
  sumByAsset(allocations, getOnHold),
)
// What is allocated, and what of it earns, or will; null until it has loaded.

export const earnAllocatedBalancesSelector = createSelector(
  [earnAllocationsItemsNoFlexSelector],
  allocations =>
    allocations && sumByAsset(allocations, ({ amount_allocated }) => amount_allocated.total.native),
)
export const earnEarningBalancesSelector = createSelector(
  [earnAllocationsItemsNoFlexSelector],
  allocations => allocations && sumByAsset(allocations, getEarningAmount),
)

/** The value of what is allocated and still counts as spot balance; null until it has loaded. */
export const earnOnHoldBalanceSelector = createValueSelector(earnAllocationsItemsNoFlexSelector, allocation =>
  getValueOf(getOnHold(allocation), allocation.amount_allocated),
)

/** Whether what is shown of earning may be out of date, or is missing. */
export const portfolioBalanceEarnHasErrorSelector = (state: RootState) =>
  !!earnErrorForActionType(state, earnListAllocations.type) ||
  !!earnErrorForActionType(state, earnListStrategies.type)
