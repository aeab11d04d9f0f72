import { uniqBy } from 'es-toolkit/array'
import {
  asyncScheduler,
  combineLatest,
  distinctUntilChanged,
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
import { today$ } from '@veltra/app-shared/formatting/today'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { retryFailed } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import type { FuturesApiService } from '../api/FuturesApiService'
import { futuresApiService } from '../api/service'
import { submitFuturesEditOrderSuccess } from '../editOrder/actions'
import { removeOrders } from '../slice/actions'
import { transformFuturesOrdersResponse } from '../symbols/orderHistory'
import * as actions from './actions'
import { groupHistoryItems } from './groupHistoryItems'
import * as select from './selectors'

const ORDERS_PER_PAGE = 30
const ENTRIES_PER_PAGE = 25

type HistoryClient = Pick<FuturesApiService, 'getOrders' | 'getAccountLog'>

const ofUser = {
  filter: (_action: unknown, state: RootState) => isAuthenticatedSelector(state),
  cancelStream: filterSignOutAction,
  retries: 3,
}

const futuresOrdersHistoryToGroups$: Effect = (_action$, state$) =>
  combineLatest([
    state$.pipe(map(select.futuresOrdersHistoryWithInstrumentSelector), distinctUntilChanged()),
    today$,
  ]).pipe(
    map(([orders, today]) =>
      actions.setGroupedFuturesOrdersHistory(
        groupHistoryItems(
          orders,
          ({ timestamp }) => new Date(Number(timestamp)),
          (ordersHistory, name) => ({ name, ordersHistory }),
          today,
        ),
      ),
    ),
  )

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
      const storedIds = new Set(stored.map(({ id }) => id))
      // Between a page of news alone and what is stored there may be others, which then come page by page.
      const hasGap = orders.length > 0 && !orders.some(({ id }) => storedIds.has(id))
      const isWhole = hasGap || orders.length >= stored.length
      return [
        // The pages that were loaded before stay, and so does the way to the next one.
        actions.setFuturesOrdersHistory(isWhole ? orders : uniqBy([...orders, ...stored], ({ id }) => id)),
        ...(isWhole ? [actions.setLastContinuationToken(token)] : []),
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
      // A next page begins with the entry that ended the one before.
      const last = loadMore && select.futuresAccountLogSelector(state, { assetName }).logs.at(-1)
      const news = last && entries[0]?.id === last.id ? entries.slice(1) : entries
      return actions.setFuturesAccountLog(news, assetName, loadMore)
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
