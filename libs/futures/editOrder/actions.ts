import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { FuturesFormValidationFlags } from '../orderForm/constants'
import type { FuturesFormControl } from '../orderForm/state'
import type { TrailingStopUnit } from '../symbols/records'
import type { FuturesEditOrderForm } from './state'

/** Nothing clears a field. */
type Decimal = NumberValue | null

/** Begins to edit an order; without an id the edit ends and is forgotten. */
export const setFuturesEditOrderOrderId = createAction(
  'FUTURES_EDIT_ORDER/SET_ACTIVE_ORDER_ID',
  (orderId?: string, params?: FuturesEditOrderForm) => ({ orderId, params }),
)
export const setFuturesEditOrderFormSize = createAction('FUTURES_EDIT_ORDER/SET_SIZE', (size?: Decimal) => ({
  size,
}))
/** The form holds no total: the size follows it. */
export const setFuturesEditOrderFormTotal = createAction(
  'FUTURES_EDIT_ORDER/SET_TOTAL',
  (total?: Decimal) => ({ total }),
)
export const setFuturesEditOrderFormLimitPrice = createAction(
  'FUTURES_EDIT_ORDER/SET_LIMIT_PRICE',
  (limitPrice?: Decimal) => ({ limitPrice }),
)
/** The size follows, so that the order keeps its value. */
export const setFuturesEditOrderFormLimitPriceWithTotal = createAction(
  'FUTURES_EDIT_ORDER/SET_LIMIT_PRICE_WITH_TOTAL',
  (limitPrice?: Decimal) => ({ limitPrice }),
)
export const setFuturesEditOrderFormStopPrice = createAction(
  'FUTURES_EDIT_ORDER/SET_STOP_PRICE',
  (stopPrice?: Decimal) => ({ stopPrice }),
)
export const setFuturesEditOrderFormTrailingStopMaxDeviation = createAction(
  'FUTURES_EDIT_ORDER/SET_TRAILING_STOP_MAX_DEVIATION',
  (trailingStopMaxDeviation?: Decimal) => ({ trailingStopMaxDeviation }),
)
export const setFuturesEditOrderFormTrailingStopMaxDeviationUnit = createAction(
  'FUTURES_EDIT_ORDER/SET_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (trailingStopDeviationUnit: TrailingStopUnit) => ({ trailingStopDeviationUnit }),
)
export const setFuturesEditOrderFormPrefilled = createAction(
  'FUTURES_EDIT_ORDER/SET_PREFILLED',
  (form: Partial<FuturesEditOrderForm>) => ({ form }),
)
export const setFuturesEditOrderFormValidations = createAction(
  'FUTURES_EDIT_ORDER/SET_FORM_VALIDATIONS',
  (formValidationFlags: Partial<FuturesFormValidationFlags>) => ({ formValidationFlags }),
)
export const setFuturesEditOrderFormFocusedControl = createAction(
  'FUTURES_EDIT_ORDER/SET_FOCUSED_CONTROL',
  (focusedControl: FuturesFormControl | null) => ({ focusedControl }),
)

export const submitFuturesEditOrder = createAction('FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER')
export const submitFuturesEditOrderSuccess = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_SUCCESS',
  (orderId: string) => ({ orderId }),
)
export const submitFuturesEditOrderError = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_ERROR',
  (error: string) => ({ error }),
)
export const submitFuturesEditOrderClearError = createAction(
  'FUTURES_EDIT_ORDER/SUBMIT_EDIT_ORDER_CLEAR_ERROR',
)
