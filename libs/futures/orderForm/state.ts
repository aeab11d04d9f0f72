import type { OrderSide } from '@veltra/api/enumerations'
import type { NumberRecord } from '@veltra/framework/NumberValue'
import type { PersistRecord } from '@veltra/framework/persist'
import type { FuturesOrderType, TrailingStopUnit, TriggerSignal } from '../symbols/records'
import { DEFAULT_FORM_ERRORS, type FuturesFormValidationFlags } from './constants'

export interface FuturesOrderForm {
  readonly orderType: FuturesOrderType
  readonly side: OrderSide
  readonly size: NumberRecord | null
  readonly limitPrice: NumberRecord | null
  /** The limit price is the market's, and moves with it until the user touches it. */
  readonly followsMarket: boolean
  readonly reduceOnly: boolean
  readonly postOnly: boolean
  /** Immediate or cancel; otherwise the order is good until it is cancelled. */
  readonly ioc: boolean
  readonly stopPrice: NumberRecord | null
  readonly triggerSignal: TriggerSignal
  readonly trailingStopMaxDeviation: NumberRecord | null
  readonly trailingStopDeviationUnit: TrailingStopUnit
}

/** The input in which the user works. */
export type FuturesFormControl = 'size' | 'total' | 'limit' | 'stop' | 'slider'

/** The largest order that the user's margin allows. */
export interface MaxOrder {
  readonly buyPrice?: number
  readonly sellPrice?: number
  readonly maxBuySize?: number
  readonly maxSellSize?: number
}

/** The exchange may tell only that of the side it was asked for. */
export interface RequiredMargin {
  readonly buy?: number
  readonly sell?: number
}

/** A market with one trades with isolated margin, the others with cross margin. */
export interface LeveragePreference {
  readonly symbol: string
  readonly maxLeverage: number
}

export interface PnlPreference {
  readonly symbol: string
  readonly pnlCurrency: string
}

export interface FuturesCreateOrderState {
  /** The market whose form the order panel shows. */
  readonly activeInstrument?: string
  /** The drafts of new orders. */
  readonly orderForms: Readonly<Record<string, FuturesOrderForm>>
  /** The order that closes a position. It takes the place of its market's draft for as long as its ticket is open. */
  readonly closingForm?: { readonly instrument: string; readonly form: FuturesOrderForm }
  readonly isOpen: boolean
  readonly maxOrder?: MaxOrder
  readonly requiredMargin?: RequiredMargin
  readonly formValidationFlags: FuturesFormValidationFlags
  readonly focusedControl: FuturesFormControl | null
  /** How the last order that was sent has ended. */
  readonly createdOrderId: string | null
  readonly submitOrderError: string | null
  readonly leveragePreferences: readonly LeveragePreference[]
  /** Milliseconds since the epoch. */
  readonly leveragePreferencesFetchedAt?: number
  readonly leveragePreferencesError?: string
  /** The market whose leverage was changed last, or is being changed. */
  readonly leverageChangeOf?: string
  readonly pnlPreferences: readonly PnlPreference[]
  /** Milliseconds since the epoch. */
  readonly pnlPreferencesFetchedAt?: number
  readonly pnlPreferencesError?: string
  readonly formErrors?: Readonly<Record<string, unknown>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    futuresCreateOrder: FuturesCreateOrderState & PersistRecord
  }
}

export const DEFAULT_TRAILING_DEVIATION = 5

export const initializeFuturesOrderForm = (): FuturesOrderForm => ({
  orderType: 'limit',
  side: 'buy',
  size: null,
  limitPrice: null,
  followsMarket: false,
  reduceOnly: false,
  postOnly: false,
  ioc: false,
  stopPrice: null,
  triggerSignal: 'spot',
  trailingStopMaxDeviation: { value: String(DEFAULT_TRAILING_DEVIATION) },
  trailingStopDeviationUnit: 'percent',
})

/** What the ticket of the market holds now. */
export const readFuturesForm = (
  { closingForm, orderForms }: FuturesCreateOrderState,
  instrument: string,
): FuturesOrderForm | undefined =>
  closingForm?.instrument === instrument ? closingForm.form : orderForms[instrument]

export const INITIAL_STATE: FuturesCreateOrderState = Object.freeze<FuturesCreateOrderState>({
  orderForms: {},
  isOpen: false,
  formValidationFlags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
  createdOrderId: null,
  submitOrderError: null,
  leveragePreferences: [],
  pnlPreferences: [],
})
