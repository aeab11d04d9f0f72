import { createAction } from '@veltra/framework/createAction'
import type { TellCancellation } from '@veltra/order-form/cancellation'

export {
  cancelOrderError,
  cancelOrderSuccess,
  clearOrderFetchError,
  fetchOrderError,
} from '@veltra/api/apiSlice/actions/orderForm'

/** Cancels all spot and margin orders. */
export const cancelAllOrders = createAction('ORDERS/CANCEL_ALL_ORDERS', (tell?: TellCancellation) => ({
  tell,
}))
export const cancelOrders = createAction(
  'ORDERS/CANCEL_ORDERS',
  (orderIds: readonly string[], tell?: TellCancellation) => ({ orderIds, tell }),
)
