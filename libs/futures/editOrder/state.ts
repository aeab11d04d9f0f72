import type { OrderSide } from '@veltra/api/enumerations'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import { DEFAULT_FORM_ERRORS, type FuturesFormValidationFlags } from '../orderForm/constants'
import type { FuturesFormControl } from '../orderForm/state'
import type { FuturesOrderSummary } from '../orderForm/summary'
import type { FuturesOrderType, TrailingStopUnit } from '../symbols/records'
import type { FuturesOrderEdit } from './payload'

export interface FuturesEditOrderForm {
  readonly symbol: string
  readonly side: OrderSide
  readonly size: NumberRecord | null
  readonly limitPrice: NumberRecord | null
  readonly stopPrice: NumberRecord | null
  readonly orderType: FuturesOrderType
  readonly trailingStopDeviationUnit: TrailingStopUnit | null
  readonly trailingStopMaxDeviation: NumberRecord | null
}

/** An edit as the user gets to see it, and as it is sent. */
export interface ReviewedFuturesEdit {
  readonly summary: FuturesOrderSummary
  readonly request: FuturesOrderEdit
  readonly form: FuturesEditOrderForm
}

export interface FuturesEditOrderState {
  readonly activeOrderId?: string
  readonly editForm?: FuturesEditOrderForm
  /** The user has changed something. */
  readonly isDirty: boolean
  readonly formValidationFlags: FuturesFormValidationFlags
  readonly focusedControl: FuturesFormControl | null
  readonly successAt: string | null
  readonly submitOrderError: string | null
}

declare module '@veltra/framework/state' {
  interface RootState {
    futuresEditOrder: FuturesEditOrderState
  }
}

export const initializeFuturesEditOrderForm = (): FuturesEditOrderForm => ({
  symbol: '',
  side: 'buy',
  size: null,
  limitPrice: null,
  stopPrice: null,
  orderType: 'limit',
  trailingStopDeviationUnit: null,
  trailingStopMaxDeviation: null,
})

export const INITIAL_STATE: FuturesEditOrderState = Object.freeze<FuturesEditOrderState>({
  isDirty: false,
  formValidationFlags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
  successAt: null,
  submitOrderError: null,
})
