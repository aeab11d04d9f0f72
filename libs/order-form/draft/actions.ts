import type { Tell } from '@veltra/api/createMoneyEpic'
import type { OrderSide, OrderType, TrailingUnit, TriggerSignal } from '@veltra/api/enumerations'
import { createAction } from '@veltra/framework/createAction'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { ActiveInput, FeeCurrency, OrderForm } from './OrderForm'
import type { SideFormPurpose } from './sideForms'
import type { OrderFormErrors, SuitabilityLimitConfirmation } from './state'
import { createUniqueId } from '@veltra/platform/uniqueId'
import type { OrderOutcome } from '../outcome'
import type { ReviewedOrder } from './ReviewedOrder'

export { createOrderSuccess } from '@veltra/api/apiSlice/actions/investments'
export { createOrderError, orderValidationDone } from '@veltra/api/apiSlice/actions/orderForm'

/** Nothing empties the field. */
type Decimal = NumberValue | null | undefined

// The forms. Each action names the pair whose form it changes: the current one may be another by the time it arrives.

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
/**
 * An order that isn't the draft of its pair takes its place: what changes the pair's form from now on changes this one.
 * Once it is left, the draft is there again as it was.
 */
export const openSideForm = createAction(
  'ORDER_FORM/OPEN_SIDE_FORM',
  (pair: string, purpose: SideFormPurpose) => ({ pair, purpose }),
)
export const leaveSideForm = createAction(
  'ORDER_FORM/LEAVE_SIDE_FORM',
  (pair: string, purpose: SideFormPurpose) => ({ pair, purpose }),
)
/** Starts the pair's draft anew, with the type that new orders have. */
export const resetOrderForm = createAction(
  'ORDER_FORM/RESET_FORM',
  (pair: string, tradeType: OrderSide = 'buy') => ({ pair, tradeType }),
)
export const resetOrderForms = createAction('ORDER_FORM/RESET_ORDER_FORMS')

// The fields of a pair's form. What is set as `external` wasn't typed into the field itself, so its errors stay.

export const setTradeType = createAction(
  'ORDER_FORM/SET_TRADE_TYPE',
  (pair: string, tradeType: OrderSide) => ({ pair, tradeType }),
)
export const setOrderType = createAction(
  'ORDER_FORM/SET_ORDER_TYPE',
  (pair: string, orderType: OrderType) => ({ pair, orderType }),
)
export const setAmount = createAction(
  'ORDER_FORM/SET_AMOUNT',
  (pair: string, amount: Decimal, external = false) => ({ pair, amount, external }),
)
/** An external price is the market's, and goes on following it. */
export const setPrice = createAction(
  'ORDER_FORM/SET_PRICE',
  (pair: string, price: Decimal, external = false) => ({ pair, price, external }),
)
export const setPrice2 = createAction('ORDER_FORM/SET_PRICE2', (pair: string, price: Decimal) => ({
  pair,
  price,
}))
export const setTotal = createAction(
  'ORDER_FORM/SET_TOTAL',
  (pair: string, total: Decimal, external = false) => ({ pair, total, external }),
)
export const setTriggerType = createAction(
  'ORDER_FORM/SET_TRIGGER_TYPE',
  (pair: string, trigger: TriggerSignal | null) => ({ pair, trigger }),
)
export const setLeverage = createAction(
  'ORDER_FORM/SET_LEVERAGE',
  (pair: string, leverage: number | null) => ({ pair, leverage }),
)
export const setExpirationDate = createAction(
  'ORDER_FORM/SET_EXPIRATION_DATE',
  (pair: string, expirationDate: Date | null) => ({ pair, expirationDate }),
)
export const setIoc = createAction('ORDER_FORM/SET_IOC', (pair: string) => ({ pair }))
export const setFeeCurrency = createAction(
  'ORDER_FORM/SET_FEE_CURRENCY',
  (pair: string, feeCurrency: FeeCurrency | null) => ({ pair, feeCurrency }),
)
export const setCloseOrderType = createAction(
  'ORDER_FORM/SET_CLOSE_ORDER_TYPE',
  (pair: string, closeOrderType: OrderType | null) => ({ pair, closeOrderType }),
)
export const setClosePrice = createAction(
  'ORDER_FORM/SET_CLOSE_PRICE',
  (pair: string, closePrice: Decimal) => ({ pair, closePrice }),
)
export const setClosePrice2 = createAction(
  'ORDER_FORM/SET_CLOSE_PRICE2',
  (pair: string, closePrice: Decimal) => ({ pair, closePrice }),
)
export const setPostOnly = createAction('ORDER_FORM/SET_POST_ONLY', (pair: string, active: boolean) => ({
  pair,
  active,
}))
export const setReduceOnly = createAction('ORDER_FORM/SET_REDUCE_ONLY', (pair: string, active: boolean) => ({
  pair,
  active,
}))
/** The user is in a field of the pair's form. */
export const setFormInUse = createAction('ORDER_FORM/SET_FORM_IN_USE', (formInUse: string) => ({ formInUse }))
export const setActiveInput = createAction(
  'ORDER_FORM/SET_ACTIVE_INPUT',
  (pair: string, activeInput: ActiveInput | null) => ({ pair, activeInput }),
)
export const setDisplayVolume = createAction(
  'ORDER_FORM/SET_DISPLAY_VOLUME',
  (pair: string, displayVolume: Decimal) => ({ pair, displayVolume }),
)
export const setTrailingStopMaxDeviation = createAction(
  'ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION',
  (pair: string, trailingStopMaxDeviation: Decimal) => ({ pair, trailingStopMaxDeviation }),
)
export const setTrailingStopMaxDeviationUnit = createAction(
  'ORDER_FORM/SET_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (pair: string, trailingStopDeviationUnit: TrailingUnit) => ({ pair, trailingStopDeviationUnit }),
)
export const setCloseTrailingStopMaxDeviation = createAction(
  'ORDER_FORM/SET_CLOSE_TRAILING_STOP_MAX_DEVIATION',
  (pair: string, trailingStopMaxDeviation: Decimal) => ({ pair, trailingStopMaxDeviation }),
)
export const setCloseTrailingStopMaxDeviationUnit = createAction(
  'ORDER_FORM/SET_CLOSE_TRAILING_STOP_MAX_DEVIATION_UNIT',
  (pair: string, trailingStopDeviationUnit: TrailingUnit) => ({ pair, trailingStopDeviationUnit }),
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
  readonly onValid?: (order: ReviewedOrder) => void
  /** The order is valid, but even who skips reviews has to see it: it may sweep the book, or not wait for its price. */
  readonly onFatFinger?: () => void
}

/** Why an order may only reduce a position. */
export type ReduceOnlyReason = 'reduce-only' | 'non-ecp' | 'tier'

/** What the exchange has made of an order that it has taken. */
export interface PlacedOrder {
  /** In the exchange's words: "buy 0.5 XBTUSD @ limit 50000". */
  readonly description: string
  readonly outcome: OrderOutcome
}

export const validateOrder = createAction(
  'ORDER_FORM/VALIDATE',
  (callbacks: ValidateOrderCallbacks) => callbacks,
)
export const setOrderFormErrors = createAction('ORDER_FORM/SET_ERRORS', (errors: OrderFormErrors) => ({
  errors,
}))
export const createOrder = createAction(
  'ORDER_FORM/CREATE',
  (order: ReviewedOrder, tell?: Tell<PlacedOrder>) => ({ order, tell, name: createUniqueId() }),
)
/** Another order has taken the place of the changed one. */
export const successEditOrder = createAction(
  'EDIT_ORDER/SUCCESS',
  (prevOrderId: string, newOrderId: string) => ({ prevOrderId, newOrderId }),
)
/** The second factor that goes with the next order or cancellation. Never log, store or report it. */
export const setTradingTfa = createAction('ORDER_FORM/SET_TRADING_TFA', (tfa: string | null) => ({ tfa }))
export const setSuitabilityLimitConfirmationStatus = createAction(
  'CREATE_TRADE/SET_SUITABILITY_LIMIT_CONFIRMATION_STATUS',
  (status: SuitabilityLimitConfirmation | null) => ({ status }),
)
