import i18next from 'i18next'
import {
  combineLatest,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  switchMap,
} from 'rxjs'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import { trackEvent, trackingService } from '@veltra/app-shared/tracking'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import type { FuturesWebSocketService } from '@veltra/web-socket/futures'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorMessage } from '../api/getErrorKey'
import { futuresApiService } from '../api/service'
import { isFuturesTradingAllowedToConnectSelector } from '../slice/access'
import * as actions from '../slice/actions'
import { readFills, readOpenOrders } from './messages'

type TradingFeed = Pick<
  FuturesWebSocketService,
  'openOrders' | 'openPositions' | 'fills' | 'socketSubject' | 'socket'
>

const mayFollow = (state: RootState) =>
  appStateSelector(state) === 'active' &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  isFuturesTradingAllowedToConnectSelector(state)

const isOf = (name: string) => (message: FeedMessage) =>
  typeof message.feed === 'string' && message.feed.startsWith(name)

const CANCELLING = 'Bulk Futures Cancelling Orders'

/** Shown in any case: an order that is taken for cancelled may still trade. */
const createFailureHandler =
  (eventName: string) =>
  (
    error: unknown,
    { payload }: { payload: { onCancelError?: (message: string, isUnknown: boolean) => void } },
  ) => {
    const message = getErrorMessage(error)
    const isUnknown = !isRefusal(error)
    payload.onCancelError?.(message, isUnknown)
    const key = isUnknown ? 'Errors.noAnswer' : 'Errors.notCanceled'
    ToastService.show({
      title: i18next.t(`${key}.title`),
      text: i18next.t(`${key}.message`),
      tone: 'negative',
    })
    trackEvent(eventName, { message })
    return actions.cancelFuturesOrdersError(message)
  }

export const createFuturesTradingEffects = (
  feed: TradingFeed,
  client: Pick<FuturesApiService, 'cancelOrder' | 'cancelAllOrders'>,
): readonly Effect[] => {
  const futuresWebSocketTradingConnectionManager$: Effect = (_action$, state$) =>
    combineLatest([state$, defer(() => feed.socketSubject)]).pipe(
      map(([state, connection]) => connection !== null && mayFollow(state)),
      distinctUntilChanged(),
      switchMap(isAllowed =>
        isAllowed ? merge(feed.openOrders(), feed.openPositions(), feed.fills()) : EMPTY,
      ),
    )

  const futuresOpenOrdersMessages$: Effect = (_action$, state$) =>
    defer(() => feed.socket).pipe(
      filter(isOf('open_orders')),
      mergeMap(message => readOpenOrders(message, state$.value)),
    )

  const futuresFillMessages$: Effect = (_action$, state$) =>
    defer(() => feed.socket).pipe(
      filter(isOf('fills')),
      mergeMap(message => readFills(message, state$.value)),
    )

  const cancelOrders$ = createLoadingStateEpic(
    actions.cancelFuturesOrders,
    async ({ payload: { orderIds } }) => {
      void trackingService.startEvent(CANCELLING)
      try {
        await Promise.all(orderIds.map(order_id => client.cancelOrder({ order_id })))
      } finally {
        const properties = { orderIds: orderIds.join(), orderCount: orderIds.length }
        void trackingService.endEvent(CANCELLING, properties)
      }
    },
    (_result, { payload: { orderIds, onCancelSuccess } }) => {
      onCancelSuccess?.()
      for (const txid of orderIds) trackEvent('Futures Order Cancellation Successful', { txid })
      return [actions.removeOrders(orderIds), actions.cancelFuturesOrdersSuccess()]
    },
    {
      allowConcurrentExecution: true,
      onCatchError: createFailureHandler('Order Cancellation Failed'),
    },
  )

  const cancelAllOrders$ = createLoadingStateEpic(
    actions.cancelAllFuturesOrder,
    () => client.cancelAllOrders(),
    (_result, { payload }) => {
      payload.onCancelSuccess?.()
      trackEvent('Cancel All Futures Orders Success')
      return [actions.removeAllOrders(), actions.cancelFuturesOrdersSuccess()]
    },
    {
      whileRunning: 'ignore',
      onCatchError: createFailureHandler('Futures Order Cancellation Failed'),
    },
  )

  return [
    futuresWebSocketTradingConnectionManager$,
    futuresOpenOrdersMessages$,
    futuresFillMessages$,
    cancelOrders$,
    cancelAllOrders$,
  ]
}

export const futuresTradingEffects = createFuturesTradingEffects(futuresWebSocketService, futuresApiService)
