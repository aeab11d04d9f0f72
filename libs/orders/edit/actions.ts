import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { createAction } from '@veltra/framework/createAction'

/** The error of an edit that was lost on its way, and may have been made all the same. */
export const EDIT_OUTCOME_UNKNOWN = 'EDIT_OUTCOME_UNKNOWN'

export const editOrder = createAction('EDIT_ORDER/EDIT', (params: OrderChange) => ({ params }))
/** Without an error, that of the order is forgotten. */
export const setError = createAction(
  'EDIT_ORDER/SET_ERROR',
  (orderId: string, error: string | null | undefined) => ({ orderId, error }),
)
/** Forgets the errors of all orders. */
export const clearErrors = createAction('EDIT_ORDER/CLEAR_ERRORS', (orderId: string) => ({ orderId }))
/** Another order has taken the place of the edited one. */
export const successEditOrder = createAction(
  'EDIT_ORDER/SUCCESS',
  (prevOrderId: string, newOrderId: string) => ({ prevOrderId, newOrderId }),
)
export const removeSuccess = createAction('EDIT_ORDER/REMOVE_SUCCESS', (orderId: string) => ({ orderId }))
export const setOrderEditing = createAction(
  'EDIT_ORDER/SET_EDITING',
  (orderId: string, editing: boolean) => ({ orderId, editing }),
)
