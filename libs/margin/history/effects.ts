import { combineLatest, distinctUntilChanged, map, skipWhile } from 'rxjs'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { today$ } from '@veltra/app-shared/formatting/today'
import { recordError } from '@veltra/app-shared/recordError'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import { groupHistoryItems } from '@veltra/futures/history/groupHistoryItems'
import * as actions from './actions'
import { addBaseAndQuoteToPositions, sortPositions, type PositionsHistoryGroup } from './closedPosition'
import {
  fetchedPositionsHistoryCount,
  hasMorePositionsHistorySelector,
  positionsHistorySelector,
  rawPositionsHistorySelector,
} from './selectors'

export const MAX_POSITIONS_PER_PAGE = 30

const QUERY = { type: 'closed_position', trades: true } as const
const NAMING = { preferred_asset_name: 'new' } as const

const refetch$: Effect = action$ =>
  action$.pipe(
    ofType(actions.refetchPositionsHistory),
    map(() => actions.fetchPositionsHistory()),
  )

const group$: Effect = (_action$, state$) =>
  combineLatest([
    state$.pipe(
      skipWhile(state => !isAuthenticatedSelector(state)),
      map(positionsHistorySelector),
      distinctUntilChanged(),
    ),
    today$,
  ]).pipe(
    map(([positions, today]) =>
      groupHistoryItems(
        positions ?? [],
        ({ time }) => new Date(Number(time) * 1000),
        (positionsHistory, name): PositionsHistoryGroup => ({ name, positionsHistory }),
        today,
      ),
    ),
    map(groups => actions.setGroupedPositionsHistory(groups)),
  )

export const createPositionsHistoryEffects = (getTrades: typeof getTradesHistory): readonly Effect[] => [
  createLoadingStateEpic(
    actions.fetchPositionsHistory,
    async ({ payload: { params } }, state) => {
      const limit = Math.max(MAX_POSITIONS_PER_PAGE, fetchedPositionsHistoryCount(state))
      const { data } = await getTrades({ query: { ...QUERY, limit, ...params, ...NAMING } })
      return { ...data.result, limit }
    },
    ({ trades = [], count = 0, limit }, _action, state) => [
      // A further page that has come since would be lost, and the list jump back.
      ...(fetchedPositionsHistoryCount(state) > limit
        ? []
        : [actions.setPositionsHistory(sortPositions(addBaseAndQuoteToPositions(trades)))]),
      actions.setTotalPositionsHistoryCount(count),
      ...retryFailed(state, actions.loadMorePositionsHistory()),
    ],
    {
      throttleMs: 5000,
      timeout: 30_000,
      retries: 3,
      retryDelay: 3000,
      onCatchError: error => {
        if (error instanceof Error && error.name === 'TimeoutError') {
          recordError(error, { url: 'positions/history' })
        }
      },
    },
  ),
  refetch$,
  group$,
  createLoadingStateEpic(
    actions.loadMorePositionsHistory,
    async (_action, state) => {
      const end = positionsHistorySelector(state)?.at(-1)?.transaction_id
      const query = { ...QUERY, end, limit: MAX_POSITIONS_PER_PAGE + 1, ...NAMING }
      return (await getTrades({ query })).data.result
    },
    (result, _action, state) => {
      const held = rawPositionsHistorySelector(state) ?? []
      const ids = new Set(held.map(({ transaction_id }) => transaction_id))
      // A page begins with the position that the last one ended with.
      const news = (result?.trades ?? []).filter(({ transaction_id }) => !ids.has(transaction_id))
      return actions.setPositionsHistory([...held, ...addBaseAndQuoteToPositions(news)])
    },
    { filter: (_action, state) => hasMorePositionsHistorySelector(state), whileRunning: 'ignore' },
  ),
]

export const positionsHistoryEffects = createPositionsHistoryEffects(getTradesHistory)
