import type { Tell } from '@veltra/api/createMoneyEpic'
import type { OrderSide } from '@veltra/api/enumerations'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { FuturesOrderType, TrailingStopUnit, TriggerSignal } from '../symbols/records'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { FuturesFormValidationFlags } from './constants'
import type { PlacedFuturesOrder, ReviewedFuturesOrder } from './reviewedOrder'
import type {
  FuturesFormControl,
  FuturesOrderForm,
  LeveragePreference,
  MaxOrder,
  PnlPreference,
  RequiredMargin,
} from './state'

/** Nothing clears a field. */
type Decimal = NumberValue | null

// The panel and its market.

export const setFuturesOrderFormIsOpen = createAction('FUTURES_ORDER_FORM/SET_OPEN')
export const setFuturesOrderFormIsClosed = createAction('FUTURES_ORDER_FORM/SET_CLOSED')
export const setFuturesOrderFormActiveInstrument = createAction(
  'FUTURES_ORDER_FORM/SET_ACTIVE_INSTRUMENT',
  (instrument?: string) => ({ instrument }),
)
export const setFuturesOrderFormInstrumentState = createAction(
  'FUTURES_ORDER_FORM/SET_INSTRUMENT_STATE',
  (instrument: string, state: Partial<FuturesOrderForm>) => ({ instrument, state }),
)
/** Fills some fields of a market's form, and shows the panel. */
export const setFuturesOrderFormPrefilled = createAction(
  'FUTURES_ORDER_FORM/SET_PREFILLED',
  (instrument: string, form: Partial<FuturesOrderForm>) => ({ instrument, form }),
)
export const closeFuturesPositionOrder = createAction(
  'FUTURES_ORDER_FORM/CLOSE_POSITION_ORDER',
  (instrument: string) => ({ instrument }),
)
/**
 * An order that closes the market's position takes the place of its draft: what changes the market's form from now on changes
 * this one. Once it is left, the draft is there again as it was.
 */
export const openFuturesClosingForm = createAction(
  'FUTURES_ORDER_FORM/OPEN_CLOSING_FORM',
  (instrument: string) => ({ instrument }),
)
export const leaveFuturesClosingForm = createAction(
  'FUTURES_ORDER_FORM/LEAVE_CLOSING_FORM',
  (instrument: string) => ({ instrument }),
)
export const resetFuturesOrderForm = createAction(
  'FUTURES_ORDER_FORM/RESET_FORM',
  (instrument: string, side: OrderSide = 'buy') => ({ instrument, side }),
)
export const resetAllFuturesOrderForms = createAction('FUTURES_ORDER_FORM/RESET_ALL_FORMS')

// The fields of a market's form. Each action names the market: the active one may be another by the time it arrives.

export const setFuturesOrderFormTradeSide = createAction(
  'FUTURES_ORDER_FORM/SET_TRADE_SET',
  (instrument: string, side: OrderSide) => ({ instrument, side }),
)
export const setFuturesOrderFormOrderType = createAction(
  'FUTURES_ORDER_FORM/SET_ORDER_TYPE',
  (instrument: string, type: FuturesOrderType) => ({ instrument, type }),
)
export const setFuturesOrderFormSize = createAction(
  'FUTURES_ORDER_FORM/SET_SIZE',
  (instrument: string, size?: Decimal) => ({ instrument, size }),
)
/** What the market suggests goes on following it; what the user enters stays. */
export const setFuturesOrderFormLimitPrice = createAction(
  'FUTURES_ORDER_FORM/SET_LIMIT_PRICE',
  (instrument: string, limitPrice?: Decimal, followsMarket?: boolean) => ({
    instrument,
    limitPrice,
    followsMarket: !!followsMarket,
  }),
)
/** The size follows, so that the order keeps its value. */
export const setFuturesOrderFormLimitPriceWithTotal = createAction(
  'FUTURES_ORDER_FORM/SET_LIMIT_PRICE_WITH_TOTAL',
  (instrument: string, limitPrice?: Decimal) => ({ instrument, limitPrice }),
)
export const setFuturesOrderFormStopPrice = createAction(
  'FUTURES_ORDER_FORM/SET_STOP_PRICE',
  (instrument: string, stopPrice?: Decimal) => ({ instrument, stopPrice }),
)
/** The form holds no total: the size follows it. */
export const setFuturesOrderFormTotal = createAction(
  'FUTURES_ORDER_FORM/SET_TOTAL',
  (instrument: string, total?: Decimal) => ({ instrument, total }),
)
export const setFuturesOrderReduceOnly = createAction(
  'FUTURES_ORDER_FORM/SET_REDUCE_ONLY',
  (instrument: string, reduceOnly: boolean) => ({ instrument, reduceOnly }),
)
export const setFuturesOrderIOC = createAction(
  'FUTURES_ORDER_FORM/SET_IOC',
  (instrument: string, ioc: boolean) => ({ instrument, ioc }),
)
export const setFuturesOrderPostOnly = createAction(
  'FUTURES_ORDER_FORM/SET_POST_ONLY',
  (instrument: string, postOnly: boolean) => ({ instrument, postOnly }),
)
export const setFuturesTriggerSignal = createAction(
  'FUTURES_ORDER_FORM/SET_TRIGGER_SIGNAL',
  (instrument: string, triggerSignal: TriggerSignal) => ({ instrument, triggerSignal }),
)
export const setFuturesOrderFormTrailingStopMaxDeviation = createAction(
  'FUTURES_ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION',
  (instrument: string, trailingStopMaxDeviation?: Decimal) => ({ instrument, trailingStopMaxDeviation }),
)
export const setFuturesOrderFormTrailingStopMaxDeviationUnit = createAction(
  'FUTURES_ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (instrument: string, trailingStopDeviationUnit: TrailingStopUnit) => ({
    instrument,
    trailingStopDeviationUnit,
  }),
)

// What the form is checked against.

export const setFuturesOrderMaxOrderSize = createAction(
  'FUTURES_ORDER_FORM/SET_MAX_ORDER',
  (maxOrder?: MaxOrder) => ({ maxOrder }),
)
export const setFuturesOrderRequiredMargin = createAction(
  'FUTURES_ORDER_FORM/SET_REQUIRED_MARGIN',
  (requiredMargin?: RequiredMargin) => ({ requiredMargin }),
)
export const setFuturesOrderFormValidations = createAction(
  'FUTURES_ORDER_FORM/SET_FORM_VALIDATIONS',
  (formValidationFlags: Partial<FuturesFormValidationFlags>) => ({ formValidationFlags }),
)
export const setFuturesOrderFormFocusedControl = createAction(
  'FUTURES_ORDER_FORM/SET_FOCUSED_CONTROL',
  (focusedControl: FuturesFormControl | null) => ({ focusedControl }),
)
export const setFuturesCreateOrderFormError = createAction(
  'FUTURES_ORDER_FORM/SET_FORM_ERROR',
  (errors?: Readonly<Record<string, unknown>>) => ({ errors }),
)

export const submitFuturesOrder = createAction(
  'FUTURES_ORDER_FORM/SUBMIT_ORDER',
  (order: ReviewedFuturesOrder, tell?: Tell<PlacedFuturesOrder>) => ({ order, tell, name: createUniqueId() }),
)
export { submitFuturesOrderSuccess } from '@veltra/api/apiSlice/actions/investments'
/** Why the venue has refused the last order, or that nobody knows what became of it. */
export const submitFuturesOrderError = createAction(
  'FUTURES_ORDER_FORM/SUBMIT_ORDER_ERROR',
  (error: string) => ({ error }),
)

// Preferences of each market.

export const fetchFuturesLeveragePreferences = createAction(
  'FUTURES_ORDER_FORM/FETCH_LEVERAGE_PREFERENCES',
  (ignoreCache?: boolean) => ({ ignoreCache }),
)
export const setFuturesLeveragePreferences = createAction(
  'FUTURES_ORDER_FORM/SET_LEVERAGE_PREFERENCES',
  (leveragePreferences: readonly LeveragePreference[]) => ({ leveragePreferences }),
)
/** Without a leverage the market goes back to cross margin; without a symbol it is the active one. */
export const updateLeveragePreference = createAction(
  'FUTURES_ORDER_FORM/UPDATE_LEVERAGE_PREFERENCE',
  (leverage?: number, symbol?: string) => ({ symbol, leverage }),
)
export const updateLeveragePreferenceSuccess = createAction(
  'FUTURES_ORDER_FORM/UPDATE_LEVERAGE_PREFERENCE_SUCCESS',
  (leverage?: number, symbol?: string) => ({ symbol, leverage }),
)
export const updateLeveragePreferenceError = createAction(
  'FUTURES_ORDER_FORM/UPDATE_LEVERAGE_PREFERENCE_ERROR',
  (error: string) => ({ error }),
)

export const fetchFuturesPnlPreferences = createAction(
  'FUTURES_ORDER_FORM/FETCH_PNL_PREFERENCES',
  (ignoreCache?: boolean) => ({ ignoreCache }),
)
export const setFuturesPnlPreferences = createAction(
  'FUTURES_ORDER_FORM/SET_PNL_PREFERENCES',
  (pnlPreferences: readonly PnlPreference[]) => ({ pnlPreferences }),
)
export const updatePnlPreference = createAction(
  'FUTURES_ORDER_FORM/UPDATE_PNL_PREFERENCE',
  (pnlPreference: string, symbol: string) => ({ symbol, pnlPreference }),
)
export const updatePnlPreferenceSuccess = createAction('FUTURES_ORDER_FORM/UPDATE_PNL_PREFERENCE_SUCCESS')
export const updatePnlPreferenceError = createAction(
  'FUTURES_ORDER_FORM/UPDATE_PNL_PREFERENCE_ERROR',
  (error: string) => ({ error }),
)
