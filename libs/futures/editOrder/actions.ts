import type { Tell } from '@veltra/api/createMoneyEpic'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { FuturesFormValidationFlags } from '../orderForm/constants'
import type { PlacedFuturesOrder } from '../orderForm/reviewedOrder'
import type { FuturesFormControl } from '../orderForm/state'
import type { TrailingStopUnit } from '../symbols/records'
import type { FuturesEditOrderForm, ReviewedFuturesEdit } from './state'

/** Nothing clears a field. */
type Decimal = NumberValue | null

/** Begins to edit an order; without an id the edit ends and is forgotten. */
export const setFuturesEditOrderOrderId = createAction(
  'FUTURES_EDIT_ORDER/SET_ACTIVE_ORDER_ID',
  (orderId?: string, params?: FuturesEditOrderForm) => ({ orderId, params }),
)

// The fields of the edited order. Each action names it: another one may be edited by the time it arrives.

export const setFuturesEditOrderFormSize = createAction(
  'FUTURES_EDIT_ORDER/SET_SIZE',
  (orderId: string, size?: Decimal) => ({ orderId, size }),
)
/** The form holds no total: the size follows it. */
export const setFuturesEditOrderFormTotal = createAction(
  'FUTURES_EDIT_ORDER/SET_TOTAL',
  (orderId: string, total?: Decimal) => ({ orderId, total }),
)
export const setFuturesEditOrderFormLimitPrice = createAction(
  'FUTURES_EDIT_ORDER/SET_LIMIT_PRICE',
  (orderId: string, limitPrice?: Decimal) => ({ orderId, limitPrice }),
)
/** The size follows, so that the order keeps its value. */
export const setFuturesEditOrderFormLimitPriceWithTotal = createAction(
  'FUTURES_EDIT_ORDER/SET_LIMIT_PRICE_WITH_TOTAL',
  (orderId: string, limitPrice?: Decimal) => ({ orderId, limitPrice }),
)
export const setFuturesEditOrderFormStopPrice = createAction(
  'FUTURES_EDIT_ORDER/SET_STOP_PRICE',
  (orderId: string, stopPrice?: Decimal) => ({ orderId, stopPrice }),
)
export const setFuturesEditOrderFormTrailingStopMaxDeviation = createAction(
  'FUTURES_EDIT_ORDER/SET_TRAILING_STOP_MAX_DEVIATION',
  (orderId: string, trailingStopMaxDeviation?: Decimal) => ({ orderId, trailingStopMaxDeviation }),
)
export const setFuturesEditOrderFormTrailingStopMaxDeviationUnit = createAction(
  'FUTURES_EDIT_ORDER/SET_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (orderId: string, trailingStopDeviationUnit: TrailingStopUnit) => ({ orderId, trailingStopDeviationUnit }),
)
export const setFuturesEditOrderFormPrefilled = createAction(
  'FUTURES_EDIT_ORDER/SET_PREFILLED',
  (orderId: string, form: Partial<FuturesEditOrderForm>) => ({ orderId, form }),
)

export const setFuturesEditOrderFormValidations = createAction(
  'FUTURES_EDIT_ORDER/SET_FORM_VALIDATIONS',
  (formValidationFlags: Partial<FuturesFormValidationFlags>) => ({ formValidationFlags }),
)
export const setFuturesEditOrderFormFocusedControl = createAction(
  'FUTURES_EDIT_ORDER/SET_FOCUSED_CONTROL',
  (focusedControl: FuturesFormControl | null) => ({ focusedControl }),
)

export const submitFuturesEditOrder = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER',
  (edit: ReviewedFuturesEdit, tell?: Tell<PlacedFuturesOrder>) => ({ edit, tell }),
)
/** The form holds nothing but what was sent. */
export const submitFuturesEditOrderSuccess = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_SUCCESS',
  (orderId: string) => ({ orderId }),
)
/** Why the venue has refused the last edit, or that nobody knows what became of it. */
export const submitFuturesEditOrderError = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_ERROR',
  (error: string) => ({ error }),
)
export const submitFuturesEditOrderClearError = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_CLEAR_ERROR',
)
