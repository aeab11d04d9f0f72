import { createAction } from '@veltra/framework/createAction'

export {
  cancelOrderError,
  cancelOrderSuccess,
  clearOrderFetchError,
  fetchOrderError,
} from '@veltra/api/apiSlice/actions/orderForm'

type OnSuccess = () => void
/** `isUnknown`: nobody knows whether the orders are cancelled. */
type OnError = (message: string, isUnknown: boolean) => void
/** The exchange has refused the second factor. */
type OnTfaError = () => void

/** Cancels all spot and margin orders. */
export const cancelAllOrders = createAction(
  'ORDERS/CANCEL_ALL_ORDERS',
  (onCancelSuccess?: OnSuccess, onCancelError?: OnError, onTfaError?: OnTfaError) => ({
    onCancelSuccess,
    onCancelError,
    onTfaError,
  }),
)
export const cancelOrders = createAction(
  'ORDERS/CANCEL_ORDERS',
  (
    orderIds: readonly string[],
    onCancelSuccess?: OnSuccess,
    onCancelError?: OnError,
    onTfaError?: OnTfaError,
  ) => ({ orderIds, onCancelSuccess, onCancelError, onTfaError }),
)
