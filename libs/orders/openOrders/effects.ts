import { mapValues, omit } from 'es-toolkit/object'
import {
  asyncScheduler,
  concatMap,
  distinctUntilChanged,
  EMPTY,
  filter,
  first,
  ignoreElements,
  map,
  merge,
  mergeMap,
  switchMap,
  tap,
  throttleTime,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { ErrorActions, openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice'
import {
  fetch,
  FETCH_OPEN_ORDERS,
  fetchDirect,
  removeOrders,
  resubscribe,
  storeOpenOrders,
} from '@veltra/api/apiSlice/actions/openOrders'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { getOpenOrders } from '@veltra/api/operations/orders'
import { SEGMENTATION } from '@veltra/api/segmentation'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { isAllAssetsLoadedSelector, pairsSelector } from '@veltra/market-data/assets/selectors'
import { endedOrders } from '@veltra/order-form/endedOrders'
import { createAskWithoutFeed } from '@veltra/web-socket/askWithoutFeed'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { webSocketAuthV2Service } from '@veltra/web-socket/services'
import { validWebSocketAuthTokenSelector } from '@veltra/web-socket/state/selectors'
import { whileTokenHolds } from '@veltra/web-socket/state/whileTokenHolds'
import type { ExecutionsMessage } from './Execution'
import { transformOpenOrdersCollectionFromInternalApi } from './fromInternalApi'
import { showBundledOrderInsufficientMarginToast, TOLD_BY_FEED } from './notices'
import { readExecutions } from './readExecutions'

interface Dependencies {
  feed: { socket: Observable<FeedMessage>; executions: (token: string) => Observable<unknown> }
  loadOpenOrders: () => Promise<readonly InternalApiOrder[]>
  scheduler?: SchedulerLike
}

/** Each subscription costs the exchange a list of all open orders. */
const MIN_RESUBSCRIBE_INTERVAL_IN_MS = 2000

const isExecutionsMessage = (message: FeedMessage | ExecutionsMessage): message is ExecutionsMessage =>
  message.channel === 'executions' && Array.isArray(message.data)

/** The leverage of a margin order follows from its pair. Pairs that can't be had hold no order back. */
const arePairsKnown = (state: RootState) =>
  pairsSelector(state).length > 0 || isAllAssetsLoadedSelector(state)

export const createOpenOrdersEffects = ({
  feed,
  loadOpenOrders,
  scheduler = asyncScheduler,
}: Dependencies): readonly Effect[] => {
  const webSocketOpenOrdersSubscriptionManager$: Effect = (action$, state$) =>
    merge(
      state$.pipe(map(validWebSocketAuthTokenSelector), distinctUntilChanged()),
      action$.pipe(
        ofType(resubscribe),
        throttleTime(MIN_RESUBSCRIBE_INTERVAL_IN_MS, scheduler),
        map(() => validWebSocketAuthTokenSelector(state$.value)),
      ),
    ).pipe(
      switchMap(token => (token ? feed.executions(token) : EMPTY)),
      ignoreElements(),
    )

  const webSocketOpenOrdersExecutionMessages$: Effect = (_action$, state$) =>
    whileTokenHolds(state$, () =>
      feed.socket.pipe(
        filter(isExecutionsMessage),
        concatMap(message =>
          state$.pipe(
            first(arePairsKnown),
            mergeMap(state => {
              const { actions, closedForMargin } = readExecutions(message, state)
              if (closedForMargin > 0)
                void showBundledOrderInsufficientMarginToast(closedForMargin, TOLD_BY_FEED)
              return actions
            }),
          ),
        ),
      ),
    )

  const rememberEnds$: Effect = action$ =>
    action$.pipe(
      ofType(removeOrders),
      tap(({ payload }) => endedOrders.add(payload.orderIds)),
      ignoreElements(),
    )

  const createFetch = (trigger: typeof fetch | typeof fetchDirect, throttleMs?: number) =>
    createLoadingStateEpic(
      trigger,
      async (_action, state) => ({ orders: await loadOpenOrders(), before: spotOpenOrdersSelector(state) }),
      ({ orders, before }, _action, state) => {
        const held = spotOpenOrdersSelector(state)
        const listed = endedOrders.leaveOut(transformOpenOrdersCollectionFromInternalApi(orders))
        return [
          ErrorActions.setApiError(FETCH_OPEN_ORDERS),
          storeOpenOrders({
            // Placed since the list was asked for, which may not have them yet.
            ...omit(held ?? {}, Object.keys(before ?? {})),
            // Only the feed tells some fields, such as how much of an iceberg others see.
            ...mapValues(listed, (order, id) => ({ ...held?.[id], ...order })),
          }),
        ]
      },
      {
        throttleMs,
        scheduler,
        onCatchError: error =>
          ErrorActions.setApiError(FETCH_OPEN_ORDERS, parseApiError(error), { isSilent: true }),
      },
    )

  return [
    rememberEnds$,
    webSocketOpenOrdersSubscriptionManager$,
    createFetch(fetch, 1000),
    createFetch(fetchDirect),
    createAskWithoutFeed(
      { feed, isKnown: openOrdersWebSocketsHaveLoadedSelector, ask: fetchDirect },
      scheduler,
    ),
    webSocketOpenOrdersExecutionMessages$,
  ]
}

export const openOrdersEffects = createOpenOrdersEffects({
  feed: webSocketAuthV2Service,
  loadOpenOrders: async () => {
    const { data } = await getOpenOrders({
      query: { preferred_asset_name: 'new' },
      config: { segmentation: { feature: SEGMENTATION.Feature.SpotTrading } },
    })
    return data.result ?? []
  },
})
