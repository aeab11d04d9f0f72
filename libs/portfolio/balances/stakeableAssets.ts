import { earnStrategiesForAssetSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { BalanceSelector } from './selectors'

interface StakeableAsset {
  assetName: string
  /** Of one unit, in US dollars. */
  price?: number
}

/** Whether the user holds enough of the asset to begin. */
export const isStakeAssetAvailableSelector = (state: RootState, { assetName, price = 1 }: StakeableAsset) => {
  const balance = BalanceSelector(state, { assetName })
  if (!balance) return false
  const strategies = earnStrategiesForAssetSelector(state, {
    assetName: assetName === 'ETH2' ? 'ETH' : assetName,
  })
  return strategies.some(({ user_min_allocation }) => balance * price >= Number(user_min_allocation ?? 0))
}
