import { useSelector, useStore } from 'react-redux'
import { useLoadedRows } from '@veltra/common-components/list-state/useLoadedRows'
import type { RootState } from '@veltra/framework/state'
import { areFuturesTradesLoadedSelector } from '@veltra/futures/slice/orders'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'
import { loadTradesHistory } from './actions'
import { isTradesHistoryLoadingInitiallySelector, rawTradesHistorySelector } from './selectors'

/** Whether trades of spot markets or of futures are still to come, or could not be loaded. */
export const useMissingTrades = () => {
  const store = useStore<RootState>()
  const isSpotMissing = useSelector(isTradesHistoryLoadingInitiallySelector)
  const areFuturesMissing = !useSelector(areFuturesTradesLoadedSelector)
  const haveFuturesFailed = useSelector(portfolioBalanceFuturesHasErrorSelector)
  const spot = useLoadedRows(useSelector(rawTradesHistorySelector), loadTradesHistory())
  return {
    isSpotMissing,
    isMissing: isSpotMissing || areFuturesMissing,
    hasFailed: spot.isError || (areFuturesMissing && haveFuturesFailed),
    refetch: () => {
      if (spot.isError) spot.refetch()
      if (areFuturesMissing) void reloadPortfolio(store, ['futures'])
    },
  }
}
