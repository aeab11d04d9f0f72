import { differenceBy } from 'es-toolkit/array'
import { map } from 'rxjs'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { recordError } from '@veltra/app-shared/recordError'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import { createGroupingEffect } from '@veltra/futures/history/createGroupingEffect'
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

const group$ = createGroupingEffect(
  positionsHistorySelector,
  ({ time }) => Number(time) * 1000,
  (positionsHistory, name): PositionsHistoryGroup => ({ name, positionsHistory }),
  actions.setGroupedPositionsHistory,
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
      const page = addBaseAndQuoteToPositions(result?.trades ?? [])
      // A page begins with the position that the last one ended with.
      const older = differenceBy(page, held, ({ transaction_id }) => transaction_id)
      return actions.setPositionsHistory([...held, ...older])
    },
    { filter: (_action, state) => hasMorePositionsHistorySelector(state), whileRunning: 'ignore' },
  ),
]

export const positionsHistoryEffects = createPositionsHistoryEffects(getTradesHistory)
