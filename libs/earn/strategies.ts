import { createSelector } from 'reselect'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { ActionSource } from '@veltra/framework/effects'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { earnListAllocations, earnListStrategies } from './actions'
import { formatAPR, getStrategiesCombinedAPR, mergeStrategiesByAsset } from './apr'

interface OfAsset {
  assetName: string
}

/** Null until they have loaded. */
export const earnStrategiesSelector = ({ earn }: RootState) => earn.earnStrategies

const NONE: readonly EarnStrategy[] = Object.freeze([])
const heldStrategiesSelector = (state: RootState) => earnStrategiesSelector(state) ?? NONE

/** A load that has failed goes on trying, but nobody waits for it any more. */
const isAwaited = (state: RootState, load: ActionSource) => {
  const { running, hasFailed } = getLoading(state, load)
  return running > 0 && !hasFailed
}

export const isEarnListStrategiesLoadingSelector = createLoadingSelector(earnListStrategies)
export const isEarnListStrategiesLoadingFirstTimeSelector = (state: RootState) =>
  isAwaited(state, earnListStrategies) && !earnStrategiesSelector(state)
export const isEarnAllocationsLoadingSelector = createLoadingSelector(earnListAllocations)
export const earnAllocationsHaveLoadedSelector = ({ earn }: RootState) => !!earn.earnAllocations
export const isAutoEarnEnabledSelector = ({ earn }: RootState) =>
  !!earn.earnAllocations?.items.some(({ auto_allocate_enabled }) => auto_allocate_enabled)
export const isEarnAllocationsLoadingFirstTimeSelector = (state: RootState) =>
  isAwaited(state, earnListAllocations) && !state.earn.earnAllocations

/** What went wrong with the last run of the action; absent or null when nothing did. */
export const earnErrorForActionType = ({ earn }: RootState, type: string) => earn.errors[type]

export const earnStrategyByIdSelector = (state: RootState, { strategyId }: { strategyId: string }) =>
  heldStrategiesSelector(state).find(({ id }) => id === strategyId)

export const earnStrategiesForAssetSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  ({ assetName }) =>
    createSelector([heldStrategiesSelector], (strategies): readonly EarnStrategy[] =>
      strategies.filter(({ asset }) => asset === assetName),
    ),
)

/** Whether it is staking proper; what earns elsewhere is opted in to. */
export const isStrategyOnChain = ({ yield_source }: Pick<EarnStrategy, 'yield_source'>) =>
  yield_source.type === 'staking'

/** The terms between which the user can choose for the asset. */
export const allocatableEarnStrategiesForAssetSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  asset =>
    createSelector(
      [state => earnStrategiesForAssetSelector(state, asset)],
      (strategies): readonly EarnStrategy[] => strategies.filter(({ can_allocate }) => can_allocate),
    ),
)
export const canStakeAssetSelector = (state: RootState, asset: OfAsset) =>
  allocatableEarnStrategiesForAssetSelector(state, asset).length > 0

/** Whether the user can choose between several terms for the asset. */
export const hasMultipleStakingTermsSelector = (state: RootState, asset: OfAsset) =>
  allocatableEarnStrategiesForAssetSelector(state, asset).length > 1

/** One for each asset: the last of its terms, with what all of them pay. */
export const mergedAllocatableEarnStrategiesSelector = createSelector([heldStrategiesSelector], strategies =>
  mergeStrategiesByAsset(strategies.filter(({ can_allocate }) => can_allocate)),
)
export const mergedAllocatableEarnStrategyForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  mergedAllocatableEarnStrategiesSelector(state).find(({ asset }) => asset === assetName)

/** What can earn once it has been bought. */
export const allocatableAssetsToBuySelector = createSelector(
  [mergedAllocatableEarnStrategiesSelector],
  strategies =>
    strategies.map(({ asset, formattedCombinedAPR }) => ({
      stakingAssetId: asset,
      reward: formattedCombinedAPR,
    })),
)

/**
 * The least that the strategy takes, in units of its asset. The price is that of one unit in US dollars; until it is there,
 * nobody can tell the least amount, and the exchange refuses what is too little.
 */
export const getEarnMinAllocatableAmount = (
  { user_min_allocation }: Pick<EarnStrategy, 'user_min_allocation'>,
  price?: number | null,
) => (price ? Number(user_min_allocation ?? 0) / price : 0)

/** Per cent a year, such as "4-7". */
export const earnApyString = (strategy: Pick<EarnStrategy, 'apr_estimate'>) =>
  formatAPR(getStrategiesCombinedAPR([strategy]))

/** How the asset earns; absent for one that doesn't. */
export const getEarnYieldSourceOfAssetSelector = (state: RootState, asset: OfAsset) =>
  earnStrategiesForAssetSelector(state, asset)[0]?.yield_source.type
