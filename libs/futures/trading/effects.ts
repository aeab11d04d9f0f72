/*
 * Connects futures trading to the store: it follows the user's feeds, turns their messages into
 * actions and carries out cancellations. One effect only holds the feed subscriptions open while
 * the state and the connection allow it; two others pick the messages off the shared socket by
 * feed name. Both kinds of cancellation end in the same order: the ended ids go into endedOrders,
 * whoever asked is told, and then the actions that remove the orders and settle the request are
 * returned. The ids must be in endedOrders first, because readOpenOrders uses it to keep an ended
 * order from coming back with a late message.
 */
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
import { getFuturesAccountInfo } from '@veltra/api/operations/futures'
import { appConnectionStatusSelector, appStateSelector } from '@veltra/app-shared/appShared'
import { trackEvent, trackingService } from '@veltra/app-shared/tracking'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import {
  cancelMany,
  createCanceller,
  getCanceled,
  getEnded,
  toFailedCancellation,
  type CancelEnd,
} from '@veltra/order-form/cancellation'
import { endedOrders } from '@veltra/order-form/endedOrders'
import type { FuturesWebSocketService } from '@veltra/web-socket/futures'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { futuresWebSocketService } from '@veltra/web-socket/services'
import type { FuturesApiService } from '../api/FuturesApiService'
import { getErrorMessage } from '../api/getErrorKey'
import { futuresApiService } from '../api/service'
import { isFuturesSignedInSelector, isFuturesTradingAllowedToConnectSelector } from '../slice/access'
import * as actions from '../slice/actions'
import { futuresOpenOrdersCollectionSelector } from '../slice/orders'
import { readFills, readOpenOrders } from './messages'
import { isEnded, readFuturesOutcome, type OutcomeClient } from './outcome'

type TradingFeed = Pick<
  FuturesWebSocketService,
  'openOrders' | 'openPositions' | 'fills' | 'socketSubject' | 'socket'
>

/**
 * All four must hold. As soon as one no longer does, the connection manager drops its
 * subscriptions.
 */
const mayFollow = (state: RootState) =>
  appStateSelector(state) === 'active' &&
  appConnectionStatusSelector(state) === 'CONNECTED' &&
  isFuturesSignedInSelector(state) &&
  isFuturesTradingAllowedToConnectSelector(state)

/**
 * The prefix also matches the snapshots: 'open_orders' lets 'open_orders_snapshot' through.
 * Messages whose feed is no text are passed over.
 */
const isOf = (name: string) => (message: FeedMessage) =>
  typeof message.feed === 'string' && message.feed.startsWith(name)

const CANCELLING = 'Bulk Futures Cancelling Orders'

/** Removing nothing would make a list that isn't known yet an empty one. */
const remove = (orderIds: readonly string[]) => (orderIds.length > 0 ? [actions.removeOrders(orderIds)] : [])

/** What concerns whoever has asked is told by them; this is what all others learn. */
const settle = (ends: readonly CancelEnd[], failureEvent: string) => {
  // Only the first failure reaches the store and the tracking, however many there are. With no
  // ends at all the request counts as a success.
  const failure = ends.find(end => 'error' in end)
  if (!failure) return actions.cancelFuturesOrdersSuccess()
  const message = getErrorMessage(failure.error)
  trackEvent(failureEvent, { message })
  return actions.cancelFuturesOrdersError(message)
}

export const createFuturesTradingEffects = (
  feed: TradingFeed,
  client: OutcomeClient & Pick<FuturesApiService, 'cancelOrder' | 'cancelAllOrders'>,
  lookUpAccount = getFuturesAccountInfo,
): readonly Effect[] => {
  // Only an explicit false counts. If the lookup fails or has no result, the answer is false, so
  // that a refusal is still reported.
  const hasNoAccount = () =>
    lookUpAccount().then(
      ({ data }) => data.result?.has_account === false,
      () => false,
    )

  // The state emits far more often than the answer changes; without distinctUntilChanged each
  // emission would make switchMap drop and renew all three subscriptions. A change to false
  // switches to EMPTY, which unsubscribes from them.
  const futuresWebSocketTradingConnectionManager$: Effect = (_action$, state$) =>
    combineLatest([state$, defer(() => feed.socketSubject)]).pipe(
      map(([state, connection]) => connection !== null && mayFollow(state)),
      distinctUntilChanged(),
      switchMap(isAllowed =>
        isAllowed ? merge(feed.openOrders(), feed.openPositions(), feed.fills()) : EMPTY,
      ),
    )

  // The state is read when the message arrives, so the instruments known at that moment decide
  // which orders are kept. mergeMap sends out the returned actions one after the other.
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

  // Created once for the whole set of effects, so that requests running at the same time share it.
  const cancelEach = createCanceller()
  const cancelOrders$ = createLoadingStateEpic(
    actions.cancelFuturesOrders,
    ({ payload: { orderIds } }, state) => {
      void trackingService.startEvent(CANCELLING)
      // An order that the store doesn't know, or one with nothing executed, counts as untraded,
      // and readPart then spares the history.
      const isTraded = (orderId: string) =>
        !!futuresOpenOrdersCollectionSelector(state)?.[orderId]?.volumeExecuted
      return cancelEach(orderIds, {
        cancel: order_id => client.cancelOrder({ order_id }),
        read: orderId => readFuturesOutcome({ orderId }, client),
        readPart: async orderId =>
          isTraded(orderId) ? readFuturesOutcome({ orderId, isDecided: isEnded }, client) : undefined,
      })
    },
    (ends, { payload: { orderIds, tell } }) => {
      // Only these orders leave the list. If A is canceled and B refused, B stays open in the
      // store.
      const ended = getEnded(orderIds, ends)
      endedOrders.add(ended)
      tell?.(ends)
      for (const txid of getCanceled(orderIds, ends))
        trackEvent('Futures Order Cancellation Successful', { txid })
      return [...remove(ended), settle(ends, 'Order Cancellation Failed')]
    },
    {
      allowConcurrentExecution: true,
      // Closes the tracking event that was started before the first cancellation.
      onAfterAsyncAction: ({ payload: { orderIds } }) =>
        void trackingService.endEvent(CANCELLING, {
          orderIds: orderIds.join(),
          orderCount: orderIds.length,
        }),
    },
  )

  const cancelAllOrders$ = createLoadingStateEpic(
    actions.cancelAllFuturesOrder,
    async (_action, state) => {
      // Whatever is placed from now on may be open afterwards.
      const known = Object.keys(futuresOpenOrdersCollectionSelector(state) ?? {})
      try {
        // If the reply doesn't list the canceled orders, the ones known before the call are taken
        // for them. An empty list in the reply is kept as it is.
        const { cancelled = known } = await client.cancelAllOrders()
        return { orderIds: cancelled, ends: cancelMany(cancelled.length) }
      } catch (error) {
        // The account is only looked up after a refusal; other failures are reported straight
        // away. No ids are returned here, so nothing is removed from the list.
        const end = toFailedCancellation(error)
        // Right after the start nobody knows yet who has no account there, and so no orders: the venue refuses them.
        return { orderIds: [], ends: end.name === 'refused' && (await hasNoAccount()) ? [] : [end] }
      }
    },
    ({ orderIds, ends }, { payload }) => {
      endedOrders.add(orderIds)
      payload.tell?.(ends)
      // An empty list passes this check too, so the request of a user without an account is
      // tracked as a success, in line with what settle returns for it.
      if (ends.every(({ name }) => name === 'canceled')) trackEvent('Cancel All Futures Orders Success')
      return [...remove(orderIds), settle(ends, 'Futures Order Cancellation Failed')]
    },
    { allowConcurrentExecution: true },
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
