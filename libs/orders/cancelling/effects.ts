import { removeOrders, resubscribe } from '@veltra/api/apiSlice/actions/openOrders'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import * as operations from '@veltra/api/operations/orders'
import { trackEvent, trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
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
import { trading2faSelector } from '@veltra/order-form/draft/selectors'
import { fetchOrderHistoryInfiniteQuery } from '../closedOrders/orderHistoryQuery'
import { readSpotOutcome } from '../form/outcome'
import { createRecordReader } from '../form/records'
import { orderFormPairEffects } from '../form/pair.effects'
import { getRefusalMessage } from '../form/refusal'
import { cancelAllOrders, cancelOrderError, cancelOrders, cancelOrderSuccess } from './actions'

type Client = Pick<typeof operations, 'cancelOrder' | 'cancelOrders' | 'readOrder'>

const CANCELLING = 'Bulk Cancelling Orders'

const getBody = (state: RootState) => ({ otp: trading2faSelector(state) ?? undefined })

const getKnownIds = (state: RootState) => Object.keys(spotOpenOrdersSelector(state) ?? {})

const remove = (orderIds: readonly string[]) => (orderIds.length > 0 ? [removeOrders(orderIds)] : [])

/** What concerns whoever has asked is told by them; this is what all others learn. */
const settle = (ends: readonly CancelEnd[]): readonly Action[] => {
  void fetchOrderHistoryInfiniteQuery()
  const failure = ends.find(end => 'error' in end)
  if (!failure) return [cancelOrderSuccess()]
  const message = getRefusalMessage(failure.error)
  trackEvent('Order Cancellation Failed', { message })
  // An order whose cancellation got no answer may be gone or not: the exchange tells.
  return [cancelOrderError(message), ...(failure.name === 'unknown' ? [resubscribe()] : [])]
}

export const createCancelEffects = (client: Client): readonly Effect[] => {
  const cancelEach = createCanceller()
  const readRecord = createRecordReader(client.readOrder)
  const read = (orderId: string) => readSpotOutcome(orderId, readRecord)

  const cancelAll$ = createLoadingStateEpic(
    cancelAllOrders,
    async (_action, state) => {
      // Whatever is placed from now on may be open afterwards.
      const orderIds = getKnownIds(state)
      try {
        const { data } = await client.cancelOrders({ payload: getBody(state) })
        return { orderIds, ends: cancelMany(data.result?.count ?? Math.max(1, orderIds.length)) }
      } catch (error) {
        return { orderIds: [], ends: [toFailedCancellation(error)] }
      }
    },
    ({ orderIds, ends }, { payload }) => {
      payload.tell?.(ends)
      if (ends.every(({ name }) => name === 'canceled')) trackEvent('Cancel All Orders Success')
      return [...remove(orderIds), ...settle(ends)]
    },
    { allowConcurrentExecution: true },
  )

  const cancelSome$ = createLoadingStateEpic(
    cancelOrders,
    ({ payload: { orderIds } }, state) => {
      void trackingService.startEvent(CANCELLING)
      const payload = getBody(state)
      const cancel = (orderId: string) => client.cancelOrder({ path: { orderId }, payload })
      const isTraded = (orderId: string) => !!spotOpenOrdersSelector(state)?.[orderId]?.volumeExecuted
      const readPart = async (orderId: string) =>
        isTraded(orderId) ? readSpotOutcome(orderId, readRecord, 'ended') : undefined
      return cancelEach(orderIds, { cancel, read, readPart })
    },
    (ends, { payload: { orderIds, tell } }) => {
      const ended = getEnded(orderIds, ends)
      tell?.(ends)
      for (const txid of getCanceled(orderIds, ends)) trackEvent('Order Cancellation Successful', { txid })
      return [...remove(ended), ...settle(ends)]
    },
    {
      allowConcurrentExecution: true,
      onAfterAsyncAction: ({ payload: { orderIds } }) =>
        void trackingService.endEvent(CANCELLING, {
          orderIds: orderIds.join(),
          orderCount: orderIds.length,
        }),
    },
  )
  return [cancelAll$, cancelSome$]
}

export const ordersEffects: readonly Effect[] = [...createCancelEffects(operations), ...orderFormPairEffects]
