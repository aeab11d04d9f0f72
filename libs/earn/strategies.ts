import { createSelector } from 'reselect'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { BalanceSelector } from '@veltra/portfolio/balances/selectors'
import { earnListAllocations, earnListStrategies } from './actions'
import { formatAPR, getStrategiesCombinedAPR } from './apr'
import { earnAllocationsItemsSelector } from './selectors'

interface OfAsset {
  assetName: string
}

const NONE: readonly EarnStrategy[] = Object.freeze([])

export const earnStrategiesSelector: Selector<readonly EarnStrategy[]> = toCome(
  'The strategies to earn with',
  () => NONE,
)

export const isEarnListStrategiesLoadingSelector = createLoadingSelector(earnListStrategies)
export const isEarnAllocationsLoadingSelector = createLoadingSelector(earnListAllocations)
export const isEarnAllocationsLoadingFirstTimeSelector = (state: RootState) =>
  isEarnAllocationsLoadingSelector(state) && !earnAllocationsItemsSelector(state)

/** Whether the last run of the action failed, and nobody has asked again since. */
export const earnErrorForActionType = (state: RootState, type: string) => getLoading(state, type).hasFailed

export const earnStrategiesForAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  earnStrategiesSelector(state).filter(({ asset }) => asset === assetName)

/** Whether it is staking proper; what earns elsewhere is opted in to. */
export const isStrategyOnChain = ({ yield_source }: Pick<EarnStrategy, 'yield_source'>) =>
  yield_source.type === 'staking'

/** The terms between which the user can choose for the asset. */
export const allocatableEarnStrategiesForAssetSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  ({ assetName }) =>
    createSelector([earnStrategiesSelector], (strategies): readonly EarnStrategy[] =>
      strategies.filter(({ asset, can_allocate }) => asset === assetName && can_allocate),
    ),
)
export const canStakeAssetSelector = (state: RootState, asset: OfAsset) =>
  allocatableEarnStrategiesForAssetSelector(state, asset).length > 0

/** The last of the asset's terms, with what all of them pay. */
export const mergedAllocatableEarnStrategyForAssetSelector = createCachedSelector(
  ({ assetName }: OfAsset) => assetName,
  asset =>
    createSelector([state => allocatableEarnStrategiesForAssetSelector(state, asset)], strategies => {
      const last = strategies.at(-1)
      return last && { ...last, formattedCombinedAPR: formatAPR(getStrategiesCombinedAPR(strategies)) }
    }),
)

/** The least that the strategy takes, in units of its asset. The price is that of one unit in US dollars. */
export const getEarnMinAllocatableAmount = (
  { user_min_allocation }: Pick<EarnStrategy, 'user_min_allocation'>,
  price?: number | null,
) => Number(user_min_allocation ?? 0) / (price || 1)

/** How the asset earns; absent for one that doesn't. */
export const getEarnYieldSourceOfAssetSelector = (state: RootState, { assetName }: OfAsset) =>
  earnStrategiesSelector(state).find(({ asset }) => asset === assetName)?.yield_source.type

/** Whether the user can choose between several terms for the asset. */
export const hasMultipleStakingTermsSelector = (state: RootState, asset: OfAsset) =>
  earnStrategiesForAssetSelector(state, asset).filter(({ can_allocate }) => can_allocate).length > 1

/** Whether the user holds enough of the asset to begin. The price is that of one unit in US dollars. */
export const isStakeAssetAvailableSelector = (
  state: RootState,
  { assetName, price = 1 }: OfAsset & { price?: number },
) => {
  const balance = BalanceSelector(state, { assetName })
  if (!balance) return false
  const strategies = earnStrategiesForAssetSelector(state, {
    assetName: assetName === 'ETH2' ? 'ETH' : assetName,
  })
  return strategies.some(({ user_min_allocation }) => balance * price >= Number(user_min_allocation ?? 0))
}
