import type { OrderSide, OrderType, TrailingUnit, TriggerSignal } from '@veltra/api/enumerations'
import type { ApiErrorCode } from '@veltra/api/errorCodes/ApiErrorCode'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { ActiveInput, FeeCurrency, OrderForm } from './OrderForm'
import type { OrderFormErrors, SuitabilityLimitConfirmation } from './state'
import type { TradeDetails } from './TradeDetails'

export { createOrderSuccess } from '@veltra/api/apiSlice/actions/investments'
export { createOrderError, orderValidationDone } from '@veltra/api/apiSlice/actions/orderForm'

/** Nothing empties the field. */
type Decimal = NumberValue | null | undefined

// The forms. Where no pair is named, an action changes the form of the current one.

/** Starts the pair's form anew, with these fields filled in. */
export const setOrderFormState = createAction(
  'ORDER_FORM/SET_FORM_STATE',
  (pair: string, state: Partial<OrderForm>) => ({ pair, state }),
)
/** Makes the pair the current one. A form that is there stays as it is. */
export const setOrderFormAssetPairId = createAction(
  'ORDER_FORM/SET_ASSET_PAIR_ID',
  (assetPairId: string) => ({ assetPairId }),
)
export const storeAssetPairId = createAction(
  'ORDER_FORM/STORE_ASSET_PAIR_ID',
  (assetPairId: string, { initOrderType }: { initOrderType?: OrderType } = {}) => ({
    assetPairId,
    initOrderType,
  }),
)
export const resetOrderForm = createAction('ORDER_FORM/RESET_FORM')
export const resetOrderForms = createAction('ORDER_FORM/RESET_ORDER_FORMS')

// The fields of a form. What is set as `external` wasn't typed into the field itself, so its errors stay.

export const setTradeType = createAction('ORDER_FORM/SET_TRADE_TYPE', (tradeType: OrderSide) => ({
  tradeType,
}))
export const setOrderType = createAction('ORDER_FORM/SET_ORDER_TYPE', (orderType: OrderType) => ({
  orderType,
}))
export const setAmount = createAction('ORDER_FORM/SET_AMOUNT', (amount: Decimal, external = false) => ({
  amount,
  external,
}))
export const setPrice = createAction('ORDER_FORM/SET_PRICE', (price: Decimal, external = false) => ({
  price,
  external,
}))
export const setPrice2 = createAction('ORDER_FORM/SET_PRICE2', (price: Decimal) => ({ price }))
export const setTotal = createAction('ORDER_FORM/SET_TOTAL', (total: Decimal, external = false) => ({
  total,
  external,
}))
export const setTriggerType = createAction(
  'ORDER_FORM/SET_TRIGGER_TYPE',
  (trigger: TriggerSignal | null) => ({ trigger }),
)
export const setLeverage = createAction('ORDER_FORM/SET_LEVERAGE', (leverage: number | null) => ({
  leverage,
}))
export const setExpirationDate = createAction(
  'ORDER_FORM/SET_EXPIRATION_DATE',
  (expirationDate: Date | null) => ({ expirationDate }),
)
export const setIoc = createAction('ORDER_FORM/SET_IOC')
export const setFeeCurrency = createAction(
  'ORDER_FORM/SET_FEE_CURRENCY',
  (feeCurrency: FeeCurrency | null) => ({ feeCurrency }),
)
export const setCloseOrderType = createAction(
  'ORDER_FORM/SET_CLOSE_ORDER_TYPE',
  (closeOrderType: OrderType | null) => ({ closeOrderType }),
)
export const setClosePrice = createAction('ORDER_FORM/SET_CLOSE_PRICE', (closePrice: Decimal) => ({
  closePrice,
}))
export const setClosePrice2 = createAction('ORDER_FORM/SET_CLOSE_PRICE2', (closePrice: Decimal) => ({
  closePrice,
}))
export const setPostOnly = createAction('ORDER_FORM/SET_POST_ONLY', (active: boolean) => ({ active }))
export const setReduceOnly = createAction('ORDER_FORM/SET_REDUCE_ONLY', (active: boolean) => ({ active }))
export const setActiveInput = createAction(
  'ORDER_FORM/SET_ACTIVE_INPUT',
  (activeInput: ActiveInput | null) => ({ activeInput }),
)
export const setDisplayVolume = createAction('ORDER_FORM/SET_DISPLAY_VOLUME', (displayVolume: Decimal) => ({
  displayVolume,
}))
export const setTrailingStopMaxDeviation = createAction(
  'ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION',
  (trailingStopMaxDeviation: Decimal) => ({ trailingStopMaxDeviation }),
)
export const setTrailingStopMaxDeviationUnit = createAction(
  'ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (trailingStopDeviationUnit: TrailingUnit) => ({ trailingStopDeviationUnit }),
)
export const setCloseTrailingStopMaxDeviation = createAction(
  'ORDER_FORM/SET_CLOSE_TRAILING_STOP_MAX_DEVIATION',
  (trailingStopMaxDeviation: Decimal) => ({ trailingStopMaxDeviation }),
)
export const setCloseTrailingStopMaxDeviationUnit = createAction(
  'ORDER_FORM/SET_CLOSE_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (trailingStopDeviationUnit: TrailingUnit) => ({ trailingStopDeviationUnit }),
)

// How the user wants to trade

export const setSkipOrderConfirmation = createAction(
  'ORDER_FORM/SET_SKIP_ORDER_CONFIRMATION',
  (active: boolean) => ({ active }),
)
export const setPersistOrderFormDetails = createAction(
  'ORDER_FORM/SET_PERSIST_ORDER_FORM_DETAILS',
  (active: boolean) => ({ active }),
)
export const setViewedMarginTerms = createAction('ORDER_FORM/SET_VIEWED_MARGIN_TERMS')
export const setDismissMarginBanner = createAction('ORDER_FORM/SET_DISMISSED_MARGIN_BANNER')

// Checking and sending

export interface ValidateOrderCallbacks {
  readonly onValid?: () => void
  /** The order is valid, but would sweep deep into the book. */
  readonly onFatFinger?: () => void
}

/** Why an order may only reduce a position. */
export type ReduceOnlyReason = 'reduce-only' | 'non-ecp' | 'tier'

/** What the screen that sends an order learns of it. */
export interface CreateOrderCallbacks {
  readonly onCreated: (description: string, order: TradeDetails | undefined) => void
  readonly onFailed?: (error: unknown, code?: ApiErrorCode) => void
  /** A limit of Canadian clients; true while their certification is still on its way. */
  readonly onCALimitExceeded?: (isCertificationPending: boolean) => void
  readonly onEcpError?: (reason: ReduceOnlyReason) => void
  readonly onTfaError?: () => void
  /** The answer got lost, so the order may have been placed. */
  readonly onUnknown?: () => void
}

export const validateOrder = createAction(
  'ORDER_FORM/VALIDATE',
  (callbacks: ValidateOrderCallbacks) => callbacks,
)
export const setOrderFormErrors = createAction('ORDER_FORM/SET_ERRORS', (errors: OrderFormErrors) => ({
  errors,
}))
export const createOrder = createAction('ORDER_FORM/CREATE', (callbacks: CreateOrderCallbacks) => callbacks)
/** The second factor that goes with the next order or cancellation. Never log, store or report it. */
export const setTradingTfa = createAction('ORDER_FORM/SET_TRADING_TFA', (tfa: string | null) => ({ tfa }))
export const setSuitabilityLimitConfirmationStatus = createAction(
  'CREATE_TRADE/SET_SUITABILITY_LIMIT_CONFIRMATION_STATUS',
  (status: SuitabilityLimitConfirmation | null) => ({ status }),
)
