import { isStakingAsset } from '@veltra/api/assetNames'
import { hasEarnAllocationsItemsSelector } from '@veltra/earn/selectors'
import {
  allocatableEarnStrategiesForAssetSelector,
  earnAllocationsHaveLoadedSelector,
} from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { BalanceSelector, cryptoBalancesWithHistorySelector } from './selectors'

interface StakeableAsset {
  assetName: string
  /** Of one unit, in US dollars. */
  price?: number
}

/** Whether the user holds enough of the asset to begin. */
export const isStakeAssetAvailableSelector = (state: RootState, { assetName, price = 1 }: StakeableAsset) => {
  const balance = BalanceSelector(state, { assetName })
  if (!balance) return false
  const strategies = allocatableEarnStrategiesForAssetSelector(state, {
    assetName: assetName === 'ETH2' ? 'ETH' : assetName,
  })
  return strategies.some(({ user_min_allocation }) => balance * price >= Number(user_min_allocation ?? 0))
}

/** Null until balances and allocations are known. Who has had crypto in another form counts as an investor, too. */
export const userHasNotStakedSelector = (state: RootState) => {
  const balances = cryptoBalancesWithHistorySelector(state)
  if (!balances || !earnAllocationsHaveLoadedSelector(state)) return null
  return Object.keys(balances).every(isStakingAsset) && !hasEarnAllocationsItemsSelector(state)
}
