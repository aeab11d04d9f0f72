import { differenceBy } from 'es-toolkit/array'
import {
  asyncScheduler,
  filter,
  map,
  merge,
  switchMap,
  take,
  takeUntil,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { submitFuturesOrderSuccess } from '@veltra/api/apiSlice/actions/investments'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { markLoadingDone, retryFailed } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { FuturesApiService } from '../api/FuturesApiService'
import { futuresApiService } from '../api/service'
import { submitFuturesEditOrderSuccess } from '../editOrder/actions'
import { removeOrders } from '../slice/actions'
import { transformFuturesOrdersResponse } from '../symbols/orderHistory'
import * as actions from './actions'
import { addNewest } from './addNewest'
import { createGroupingEffect } from './createGroupingEffect'
import * as select from './selectors'

const ORDERS_PER_PAGE = 30
const ENTRIES_PER_PAGE = 25

type HistoryClient = Pick<FuturesApiService, 'getOrders' | 'getAccountLog'>

const ofUser = {
  filter: (_action: unknown, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
  retries: 3,
}

const futuresOrdersHistoryToGroups$ = createGroupingEffect(
  select.futuresOrdersHistoryWithInstrumentSelector,
  ({ timestamp }) => Number(timestamp),
  (ordersHistory, name) => ({ name, ordersHistory }),
  actions.setGroupedFuturesOrdersHistory,
)

const getId = ({ id }: { id: number | string }) => id

/** The history shows a change some time after its answer, and a load right after another one is left out. */
const createFollowUps =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(submitFuturesOrderSuccess.type, submitFuturesEditOrderSuccess.type, removeOrders.type),
      filter(() => select.futuresOrdersHistorySelector(state$.value) !== null),
      switchMap(() =>
        timer(0, SETTLED_AFTER_MS + 100, scheduler).pipe(take(2), takeUntil(filterSignOutAction(action$))),
      ),
      map(() => actions.fetchFuturesOrdersHistory()),
    )

export const createFuturesHistoryEffects = (
  client: HistoryClient,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const pageOptions = { ...ofUser, timeout: 30_000, retryDelay: 3000, scheduler }

  const loadOrders = async (continuation_token?: string) => {
    const page = await client.getOrders({ count: ORDERS_PER_PAGE, continuation_token })
    return { orders: transformFuturesOrdersResponse(page), token: page.continuationToken ?? null }
  }

  const fetchOrders$ = createLoadingStateEpic(
    actions.fetchFuturesOrdersHistory,
    () => loadOrders(),
    ({ orders, token }, _action, state) => {
      const stored = select.futuresOrdersHistorySelector(state) ?? []
      const list = orders.length >= stored.length ? orders : addNewest(orders, stored, getId)
      return [
        actions.setFuturesOrdersHistory(list),
        // Where the pages that were loaded before stay, so does the way to the next one.
        ...(list === orders ? [actions.setLastContinuationToken(token)] : []),
        ...retryFailed(state, actions.loadMoreFuturesOrdersHistory()),
      ]
    },
    { ...pageOptions, throttleMs: 5000 },
  )

  const loadMoreOrders$ = createLoadingStateEpic(
    actions.loadMoreFuturesOrdersHistory,
    async (_action, state) => {
      const token = state.futuresHistory.lastContinuationToken
      const follows = select.futuresOrdersHistorySelector(state)?.at(-1)?.id
      return token ? { ...(await loadOrders(token)), follows } : undefined
    },
    (page, _action, state) => {
      const stored = select.futuresOrdersHistorySelector(state) ?? []
      // A new first page may have come meanwhile, which ends earlier.
      if (!page || stored.at(-1)?.id !== page.follows) return undefined
      return [
        actions.setFuturesOrdersHistory([...stored, ...page.orders]),
        actions.setLastContinuationToken(stored.length > 0 ? page.token : null),
      ]
    },
    // A list asks once when its end is reached, however soon after the last page that is.
    { ...pageOptions, whileRunning: 'ignore' },
  )

  const loadAccountLog$ = createLoadingStateEpic(
    [actions.fetchFuturesAccountLog, actions.loadMoreFuturesAccountLog],
    ({ payload: { assetName, loadMore } }, state) => {
      const last = loadMore && select.futuresAccountLogSelector(state, { assetName }).logs.at(-1)
      return client.getAccountLog({
        count: loadMore ? ENTRIES_PER_PAGE + 1 : ENTRIES_PER_PAGE,
        info: select.futuresHistoryTypeFilterSelector(state),
        to: last ? last.id : undefined,
      })
    },
    (entries, { payload: { assetName, loadMore } }, state) => {
      const { logs } = select.futuresAccountLogSelector(state, { assetName })
      // A next page begins with the entry that ended the one before.
      const news = differenceBy(entries, logs, getId)
      if (loadMore) return actions.setFuturesAccountLog(news, assetName, true)
      // Without news the log ends where it did.
      const isSame = news.length === 0 && logs.length > 0
      return [
        ...(isSame ? [] : [actions.setFuturesAccountLog(addNewest(entries, logs, getId), assetName, false)]),
        markLoadingDone(actions.loadMoreFuturesAccountLog.type),
      ]
    },
    {
      ...ofUser,
      scheduler,
      cancelStream: action$ =>
        merge(filterSignOutAction(action$), action$.pipe(ofType(actions.setFuturesHistoryTypeFilter))),
    },
  )

  return [
    createFollowUps(scheduler),
    fetchOrders$,
    loadMoreOrders$,
    futuresOrdersHistoryToGroups$,
    loadAccountLog$,
  ]
}

export const futureOrdersHistoryEffects = createFuturesHistoryEffects(futuresApiService)
