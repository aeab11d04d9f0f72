import { isEmptyObject } from 'es-toolkit/predicate'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { earnAllocationsByStrategySelector } from '@veltra/earn/selectors'
import { earnStrategiesForAssetSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import { getStakingBalances, type StakingBalance } from '../stakingBalances'

/** What the user has allocated of an asset, the largest amount first. */
export const useStakingBalancesOrderForAsset = (assetId: string): readonly StakingBalance[] => {
  const hasBalances = !isEmptyObject(useSelector(allBalancesWithHistorySelector))
  const strategies = useParameterizedSelector(earnStrategiesForAssetSelector, { assetName: assetId })
  const allocations = useSelector(earnAllocationsByStrategySelector)
  return useMemo(() => {
    if (!hasBalances) return EMPTY_ARRAY
    return getStakingBalances(strategies, allocations).toSorted(
      (a, b) => Number(b.balance) - Number(a.balance),
    )
  }, [hasBalances, strategies, allocations])
}
