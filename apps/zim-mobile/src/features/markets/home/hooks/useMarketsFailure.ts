import { useDispatch, useSelector } from 'react-redux'
import { fetchFuturesInstruments } from '@veltra/futures/slice/actions'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { loadAssets, loadGeorestrictedPairs, loadPairs } from '@veltra/market-data/assets/actions'
import {
  hasFuturesInstrumentsLoadedSelector,
  isFuturesFetchEnabledSelector,
} from '@veltra/market-data/futures'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { viewableAssetPairIdsSelector } from '@veltra/market-data/pairs/viewablePairs'
import { loadTickers } from '@veltra/market-data/tickers/actions'

const SPOT = [loadTickers, loadAssets, loadPairs, loadGeorestrictedPairs]
const LOADS = { Favorites: SPOT, SpotMargin: SPOT, Futures: [fetchFuturesInstruments] }

/** Whether the markets of a tab could not be loaded, and what tries again. */
export const useMarketsFailure = (tab: HomeTabId) => {
  const dispatch = useDispatch()
  const loads = LOADS[tab]
  const hasFailed = useSelector((state: RootState) => loads.some(load => getLoading(state, load).hasFailed))
  return { hasFailed, retry: () => loads.forEach(load => void dispatch(load())) }
}

const missingMarketsSelector = (state: RootState) => {
  if (viewableAssetPairIdsSelector(state).length === 0) return 'SpotMargin'
  const hasFutures = !isFuturesFetchEnabledSelector(state) || hasFuturesInstrumentsLoadedSelector(state)
  return hasFutures ? undefined : 'Futures'
}

/** Whether markets are still to come, so that nobody can say yet that there is none of a kind. */
export const useMissingMarkets = () => {
  const missing = useSelector(missingMarketsSelector)
  return { areMissing: missing !== undefined, ...useMarketsFailure(missing ?? 'SpotMargin') }
}
