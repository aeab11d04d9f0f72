import { isEmptyObject } from 'es-toolkit/predicate'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { earnAllocationsByStrategySelector } from '@veltra/earn/selectors'
import { earnStrategiesSelector, isStrategyOnChain } from '@veltra/earn/strategies'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { allBalancesWithHistorySelector } from '@veltra/portfolio/balances/selectors'
import { sortAssetBalances } from '../../balances/sortAssetBalances'
import { getStakingBalances, type StakingBalance } from '../stakingBalances'

interface StakingBalancesOrder {
  offChain: readonly StakingBalance[]
  onChain: readonly StakingBalance[]
}

const NOTHING: StakingBalancesOrder = { offChain: EMPTY_ARRAY, onChain: EMPTY_ARRAY }

/** What the user has allocated for a time, the most valuable first. */
export const useStakingBalancesOrder = ({
  getConvertedPriceToAppCurrency,
}: Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency'>): StakingBalancesOrder => {
  const hasBalances = !isEmptyObject(useSelector(allBalancesWithHistorySelector))
  const strategies = useSelector(earnStrategiesSelector)
  const allocations = useSelector(earnAllocationsByStrategySelector)
  const getAssetName = useSelector(AssetNameGetter)

  return useMemo(() => {
    if (!hasBalances || !strategies) return NOTHING
    const locked = strategies.filter(({ lock_type }) => lock_type.type !== 'flex')
    const prices = Object.fromEntries(
      locked.map(({ asset }) => [asset, getConvertedPriceToAppCurrency(asset)]),
    )
    const getBalances = (isOnChain: boolean) =>
      getStakingBalances(
        locked.filter(strategy => isStrategyOnChain(strategy) === isOnChain),
        allocations,
      ).toSorted((a, b) =>
        sortAssetBalances(a.assetId, b.assetId, Number(a.balance), Number(b.balance), getAssetName, prices),
      )
    return { offChain: getBalances(false), onChain: getBalances(true) }
  }, [hasBalances, strategies, allocations, getAssetName, getConvertedPriceToAppCurrency])
}
