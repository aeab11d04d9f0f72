import { ErrorActions } from '@veltra/api/apiSlice'
import { removeOrders, resubscribe, storeOpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import { getApiErrors } from '@veltra/api/errorCodes/getApiErrors'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import * as operations from '@veltra/api/operations/orders'
import { trackEvent, trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { handlePrivateRequestError } from '@veltra/market-data/errorAlerts/errorAlerts'
import { trading2faSelector } from '@veltra/order-form/draft/selectors'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { fetchOrderHistoryInfiniteQuery } from '../closedOrders/orderHistoryQuery'
import { orderFormPairEffects } from '../form/pair.effects'
import { cancelAllOrders, cancelOrderError, cancelOrders, cancelOrderSuccess } from './actions'

type Client = Pick<typeof operations, 'cancelOrder' | 'cancelOrders'>
type Callbacks = Omit<ReturnType<typeof cancelOrders>['payload'], 'orderIds'>

const CONTEXT = 'order-form'
const CANCELLING = 'Bulk Cancelling Orders'

const getBody = (state: RootState) => ({ otp: trading2faSelector(state) ?? undefined })

const handleFailure = (
  error: unknown,
  { payload: { onCancelError, onTfaError } }: { payload: Callbacks },
  state: RootState,
): readonly Action[] => {
  const failure = error instanceof Error ? error : new Error(String(error))
  const reason = getApiErrors(error)?.[0]
  const isUnknown = !isRefusal(error)
  if (reason?.type === 'Permission denied' && trading2faSelector(state)) {
    tradingTfaService.onTfaError(true)
    onTfaError?.()
  } else {
    if (reason || isUnknown) onCancelError?.(failure.message, isUnknown)
    if (reason) handlePrivateRequestError(error, state)
  }
  trackEvent('Order Cancellation Failed', { message: failure.message })
  return [
    ErrorActions.setApiError(CONTEXT, failure, { useToast: true }),
    cancelOrderError(failure.message),
    // An order whose cancellation got no answer may be gone or not: the exchange tells.
    ...(isUnknown ? [resubscribe()] : []),
  ]
}

export const createCancelEffects = (client: Client): readonly Effect[] => [
  createLoadingStateEpic(
    cancelAllOrders,
    (_action, state) => client.cancelOrders({ payload: getBody(state) }),
    (_reply, { payload }) => {
      payload.onCancelSuccess?.()
      trackEvent('Cancel All Orders Success')
      fetchOrderHistoryInfiniteQuery()
      return [cancelOrderSuccess(), storeOpenOrders({})]
    },
    { whileRunning: 'ignore', onCatchError: handleFailure },
  ),
  createLoadingStateEpic(
    cancelOrders,
    ({ payload: { orderIds } }, state) => {
      void trackingService.startEvent(CANCELLING)
      const payload = getBody(state)
      return Promise.all(orderIds.map(orderId => client.cancelOrder({ path: { orderId }, payload })))
    },
    (_replies, { payload: { orderIds, onCancelSuccess } }) => {
      onCancelSuccess?.()
      for (const txid of orderIds) trackEvent('Order Cancellation Successful', { txid })
      fetchOrderHistoryInfiniteQuery()
      return [cancelOrderSuccess(), removeOrders(orderIds)]
    },
    {
      allowConcurrentExecution: true,
      onCatchError: handleFailure,
      onAfterAsyncAction: ({ payload: { orderIds } }) =>
        void trackingService.endEvent(CANCELLING, {
          orderIds: orderIds.join(),
          orderCount: orderIds.length,
        }),
    },
  ),
]

export const ordersEffects: readonly Effect[] = [...createCancelEffects(operations), ...orderFormPairEffects]
