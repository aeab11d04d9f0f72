import { differenceBy } from 'es-toolkit/array'
import type { SchedulerLike } from 'rxjs'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import { addNewest } from '@veltra/futures/history/addNewest'
import { createGroupingEffect } from '@veltra/futures/history/createGroupingEffect'
import { createHistoryGroup } from '../historyGroups'
import {
  loadMoreTradesHistory,
  loadTradesHistory,
  setGroupedTradesHistory,
  setTradesHistory,
  setTradesHistoryCount,
} from './actions'
import { hasMoreTradesSelector, rawTradesHistorySelector, tradesHistorySelector } from './selectors'
import type { Trade } from './Trade'
import { addBaseAndQuoteToTrades } from './transforms'

export const MAX_TRADES_PER_PAGE = 30

const getId = ({ transaction_id }: Trade) => transaction_id

export const createTradesHistoryEffects = (
  getTrades: typeof getTradesHistory,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const loadTradesHistory$ = createLoadingStateEpic(
    loadTradesHistory,
    ({ payload }) =>
      getTrades({
        query: { ledgers: false, limit: MAX_TRADES_PER_PAGE, ...payload, preferred_asset_name: 'new' },
      }),
    ({ data: { result } }, { payload: { limit = MAX_TRADES_PER_PAGE } }, state) => [
      setTradesHistory(
        addNewest(
          addBaseAndQuoteToTrades(result.trades),
          rawTradesHistorySelector(state) ?? [],
          getId,
          limit,
        ),
      ),
      setTradesHistoryCount(result.count),
      ...retryFailed(state, loadMoreTradesHistory()),
    ],
    {
      filter: (_action, state) => isAuthenticatedSelector(state),
      cancelStream: filterSignOutAction,
      throttleMs: 5000,
      timeout: 30_000,
      retries: 3,
      retryDelay: 3000,
      scheduler,
    },
  )

  const tradesHistoryToGroupedTrades$ = createGroupingEffect(
    tradesHistorySelector,
    ({ time }) => Number(time) * 1000,
    createHistoryGroup,
    setGroupedTradesHistory,
  )

  const onLoadMoreTradesHistory$ = createLoadingStateEpic(
    loadMoreTradesHistory,
    (_action, state) =>
      getTrades({
        query: {
          end: tradesHistorySelector(state)?.at(-1)?.transaction_id,
          // The exchange repeats the trade that `end` names.
          limit: MAX_TRADES_PER_PAGE + 1,
          ledgers: false,
          preferred_asset_name: 'new',
        },
      }),
    ({ data: { result } }, _action, state) => {
      const held = tradesHistorySelector(state) ?? []
      return setTradesHistory([...held, ...differenceBy(addBaseAndQuoteToTrades(result.trades), held, getId)])
    },
    {
      filter: (_action, state) => hasMoreTradesSelector(state),
      whileRunning: 'ignore',
      cancelStream: filterSignOutAction,
      scheduler,
    },
  )

  return [loadTradesHistory$, tradesHistoryToGroupedTrades$, onLoadMoreTradesHistory$]
}

export const tradesHistoryEffects = createTradesHistoryEffects(getTradesHistory)
