import { createAction } from '@veltra/framework/createAction'

/** What the order form learns of an order that it submits. */
export interface CreateOrderCallbacks {
  onCreated?: (description?: string) => void
  onFailed?: (error?: unknown) => void
  onCALimitExceeded?: () => void
  onEcpError?: () => void
  onTfaError?: () => void
}

export interface ValidateOrderCallbacks {
  onValid?: () => void
  onInvalid?: (error?: unknown) => void
  /** The price is far off the market's. */
  onFatFinger?: (error?: unknown) => void
  onEcpError?: () => void
}

export const createOrder = createAction('ORDER_FORM/CREATE', (callbacks: CreateOrderCallbacks) => callbacks)
export const createOrderError = createAction('ORDER_FORM/CREATE_ERROR', (error: string) => ({ error }))
export const validateOrder = createAction(
  'ORDER_FORM/VALIDATE',
  (callbacks: ValidateOrderCallbacks) => callbacks,
)
export const orderValidationDone = createAction('ORDER_FORM/VALIDATE_SUCCESS')

export const fetchOrderError = createAction('ORDERS/FETCH_ORDER_ERROR', (error: string) => ({ error }))
export const clearOrderFetchError = createAction('ORDERS/CLEAR_ORDER_FETCH_ERROR')
export const cancelOrderError = createAction('ORDERS/CANCEL_ALL_ORDERS_ERROR', (error: string) => ({ error }))
export const cancelOrderSuccess = createAction('ORDERS/CANCEL_ALL_ORDERS_SUCCESS')
