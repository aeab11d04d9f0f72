/*
 * Declares the actions that report how creating, validating, fetching and cancelling orders ended.
 * Failures carry the error's text, while successes and the clearing of a fetch error carry no
 * payload.
 */
import { createAction } from '@veltra/framework/createAction'

export const createOrderError = createAction('ORDER_FORM/CREATE_ERROR', (error: string) => ({ error }))
export const orderValidationDone = createAction('ORDER_FORM/VALIDATE_SUCCESS')

export const fetchOrderError = createAction('ORDERS/FETCH_ORDER_ERROR', (error: string) => ({ error }))
export const clearOrderFetchError = createAction('ORDERS/CLEAR_ORDER_FETCH_ERROR')
export const cancelOrderError = createAction('ORDERS/CANCEL_ALL_ORDERS_ERROR', (error: string) => ({ error }))
export const cancelOrderSuccess = createAction('ORDERS/CANCEL_ALL_ORDERS_SUCCESS')
