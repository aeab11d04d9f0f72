import { createSelector } from 'reselect'
import { EMPTY_OBJECT, EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { groupHistoryItems } from '@veltra/futures/history/groupHistoryItems'
import { futuresTradesSelector } from '@veltra/futures/slice/orders'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import { createHistoryGroup } from '../historyGroups'
import { loadMoreTradesHistory, loadTradesHistory } from './actions'
import type { Trade } from './Trade'
import { addBaseAndQuoteToTrades, sortTrades } from './transforms'

/** Null until they have loaded. */
export const rawTradesHistorySelector = ({ tradesHistory }: RootState) => tradesHistory.tradesHistory
export const tradesHistorySelector = createSelector(
  [rawTradesHistorySelector],
  trades => trades && sortTrades(trades),
)
export const groupedTradesHistorySelector = ({ tradesHistory }: RootState) =>
  tradesHistory.groupedTradesHistory

/** By pair id. */
export const historicTradesSelector = ({ tradesHistory }: RootState) => tradesHistory.tradesHistoryByAssetPair
export const historicTradesForAssetPairSelector = (
  state: RootState,
  { assetPairId }: { assetPairId: string },
): readonly Trade[] => historicTradesSelector(state)[assetPairId] ?? EMPTY_ARRAY

export const tradesHistoryCountSelector = ({ tradesHistory }: RootState) => tradesHistory.count
export const fetchedTradesHistoryCountSelector = (state: RootState) =>
  rawTradesHistorySelector(state)?.length ?? 0
export const hasMoreTradesSelector = (state: RootState) =>
  !rawTradesHistorySelector(state) ||
  fetchedTradesHistoryCountSelector(state) < tradesHistoryCountSelector(state)

export const isLoadTradesHistoryLoadingSelector = createLoadingSelector(loadTradesHistory)
export const isLoadMoreTradesHistoryLoadingSelector = createLoadingSelector(loadMoreTradesHistory)
export const isTradesHistoryRefetching = (state: RootState) =>
  !!rawTradesHistorySelector(state) && isLoadTradesHistoryLoadingSelector(state)
export const isTradesHistoryLoadingInitiallySelector = (state: RootState) =>
  isAuthenticatedSelector(state) && !rawTradesHistorySelector(state)

type AnyTrade = Trade | FuturesTrade

/** An empty record where there is no such trade. */
export const userTradeByIdSelector = (
  state: RootState,
  { tradeId }: { tradeId: string },
): Partial<Trade> | FuturesTrade => {
  const isWanted = ({ transaction_id }: AnyTrade) => transaction_id === tradeId
  return (
    rawTradesHistorySelector(state)?.find(isWanted) ??
    futuresTradesSelector(state).find(isWanted) ??
    EMPTY_OBJECT
  )
}

/** Those of spot markets and of futures. */
export const allTradesCombinedSelector = createSelector(
  [tradesHistorySelector, futuresTradesSelector],
  (spot, futures) => sortTrades([...(spot ?? []), ...addBaseAndQuoteToTrades(futures)]),
)

export const groupedAllTradesHistorySelector = createSelector([allTradesCombinedSelector], trades =>
  groupHistoryItems(trades, ({ time }) => new Date(Number(time) * 1000), createHistoryGroup),
)
