import { uniqBy } from 'es-toolkit/array'
import { combineLatest, distinctUntilChanged, map, skipWhile, type SchedulerLike } from 'rxjs'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { today$ } from '@veltra/app-shared/formatting/today'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import { groupHistoryItems } from '@veltra/futures/history/groupHistoryItems'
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

/** The first of two records of one trade stays. */
const joinTrades = (...lists: readonly (readonly Trade[])[]) =>
  uniqBy(lists.flat(), ({ transaction_id }) => transaction_id)

/** Held trades go when others may lie between them and the new ones, which then come page by page. */
const addNewestTrades = (newest: readonly Trade[], held: readonly Trade[], limit: number) => {
  const joined = joinTrades(newest, held)
  const isContinuous = newest.length < limit || joined.length < newest.length + held.length
  return isContinuous ? joined : newest
}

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
        addNewestTrades(addBaseAndQuoteToTrades(result.trades), rawTradesHistorySelector(state) ?? [], limit),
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

  const tradesHistoryToGroupedTrades$: Effect = (_action$, state$) =>
    combineLatest([
      state$.pipe(
        skipWhile(state => !isAuthenticatedSelector(state)),
        map(tradesHistorySelector),
        distinctUntilChanged(),
      ),
      today$,
    ]).pipe(
      map(([trades, today]) =>
        setGroupedTradesHistory(
          groupHistoryItems(
            trades ?? [],
            ({ time }) => new Date(Number(time) * 1000),
            createHistoryGroup,
            today,
          ),
        ),
      ),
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
    ({ data: { result } }, _action, state) =>
      setTradesHistory(
        joinTrades(tradesHistorySelector(state) ?? [], addBaseAndQuoteToTrades(result.trades)),
      ),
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
