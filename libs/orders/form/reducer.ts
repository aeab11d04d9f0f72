/*
 * Keeps one draft per asset pair, along with the errors, the trading code and the user's settings
 * for the form. Most handlers go through changeForm, which merges a few fields into the draft of
 * the current pair; the helpers before it drop errors that the change has made stale. Fields that
 * depend on each other are changed in one step, so that no draft holds, say, both an expiration
 * date and ioc. The wrapped reducer at the end stores part of this state and leaves the errors and
 * the code out.
 */
import { omit } from 'es-toolkit/object'
import { cancelOrderError, cancelOrderSuccess } from '@veltra/api/apiSlice/actions/orderForm'
import { persistReducer } from '@veltra/app-shared/persistReducer'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { signOut } from '@veltra/authentication/signOut'
import { createReducer } from '@veltra/framework/createReducer'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { successEditOrder } from '../edit/actions'
import * as actions from './actions'
import { initializeOrderForm, type OrderForm } from './OrderForm'
import { ExpirationDateTransform } from './persistence'
import { INITIAL_STATE, NO_ERRORS, type OrderFormField, type SpotCreateOrderState } from './state'

type State = SpotCreateOrderState

/**
 * Market prices come with every tick, and each is part of a stored form. Fields take turns, so a new start stores nothing
 * before each has had its own.
 */
const PAUSE_BETWEEN_WRITES_IN_MS = 250

/**
 * Gives the plain form that the state can store, such as { value: '0.5' }. Null, undefined and
 * values that aren't finite all become null, so a draft never gets NaN from here.
 */
const toRecord = (value: NumberValue | null | undefined) => (value?.isFinite() ? value.toRecord() : null)

/**
 * A pair without a draft gets a fresh one. Reading doesn't store it; that happens with the first
 * change.
 */
const getCurrentForm = ({ orderForms, assetPairId }: State) =>
  orderForms[assetPairId] ?? initializeOrderForm()

/**
 * Writes to the draft of state.assetPairId, so the current pair must be set before a field is
 * changed. Drafts of other pairs keep their identity, and fields that aren't in the change keep
 * their values.
 */
const changeForm = (state: State, change: Partial<OrderForm>): State => ({
  ...state,
  orderForms: { ...state.orderForms, [state.assetPairId]: { ...getCurrentForm(state), ...change } },
})

const withoutErrors = (state: State): State => ({ ...state, errors: NO_ERRORS })
/**
 * Gives back the very same state when the field has no error, so typing doesn't make a new errors
 * object each time.
 */
const withoutErrorOf = (state: State, field: OrderFormField): State =>
  field in state.errors ? { ...state, errors: omit(state.errors, [field]) } : state

/**
 * Runs after success and failure alike, because a code that has been sent can't serve again.
 */
const forgetCode = (state: State): State => ({ ...state, tradingTfa: null })
/**
 * Drops the drafts of every pair together with the code. The settings, the current pair and the
 * errors stay.
 */
const forgetForms = (state: State): State => ({ ...state, orderForms: {}, tradingTfa: null })

/** Without a price, only what the user has entered last still stands. */
const clearPrice = ({ activeInput, amount, total }: OrderForm) => ({
  price: null,
  amount: activeInput === 'amount' ? amount : null,
  total: activeInput === 'total' ? total : null,
})

/**
 * Drops what the new type of closing order has no use for: without a type both prices go, and the
 * second one stays only for a trigger type with a limit price. The trigger is shared with the main
 * order, so it stays while either of the two needs it. A draft without a trigger gets 'index' when
 * a trigger type is chosen; with a limit order and no closing type it becomes null again.
 */
const changeCloseOrder = (
  form: OrderForm,
  closeOrderType: OrderForm['closeOrderType'],
): Partial<OrderForm> => ({
  closeOrderType,
  closePrice: closeOrderType ? form.closePrice : null,
  closePrice2: isTriggerWithLimitPriceOrderType(closeOrderType) ? form.closePrice2 : null,
  trigger:
    isTriggerOrderType(closeOrderType) || isTriggerOrderType(form.orderType)
      ? (form.trigger ?? 'index')
      : null,
})

/**
 * setOrderFormState replaces a draft completely, whereas storeAssetPairId keeps one that exists
 * and uses initOrderType only for a new one. Changes marked as external leave the errors of the
 * amount and the price, since the user hasn't corrected anything. An expiration date and ioc
 * switch each other off, and a leverage of null takes reduceOnly along. A new trade type empties
 * both the amount and the total, as the input that leads changes with it.
 */
const reducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setOrderFormState, (state, { payload: { pair, state: fields } }) => ({
    ...state,
    orderForms: { ...state.orderForms, [pair]: { ...initializeOrderForm(), ...fields } },
  })),
  on(actions.storeAssetPairId, (state, { payload: { assetPairId, initOrderType } }) => ({
    ...withoutErrors(state),
    assetPairId,
    orderForms: {
      ...state.orderForms,
      [assetPairId]: state.orderForms[assetPairId] ?? initializeOrderForm({ orderType: initOrderType }),
    },
  })),

  on(actions.setTradeType, (state, { payload: { tradeType } }) =>
    changeForm(withoutErrors(state), {
      tradeType,
      activeInput: tradeType === 'buy' ? 'total' : 'amount',
      amount: null,
      total: null,
    }),
  ),
  on(actions.setAmount, (state, { payload: { amount, external } }) =>
    changeForm(external ? state : withoutErrorOf(state, 'amount'), { amount: toRecord(amount) }),
  ),
  on(actions.setPrice, (state, { payload: { price, external } }) => {
    // Null here means that there is no usable price, whether the field was emptied or the value
    // isn't finite.
    const record = toRecord(price)
    // With activeInput 'amount', an amount of 0.5 and a total of 50, clearing the price keeps 0.5
    // and drops the 50, which can't be upheld without a price.
    return changeForm(
      external ? state : withoutErrorOf(state, 'price'),
      record ? { price: record } : clearPrice(getCurrentForm(state)),
    )
  }),
  on(actions.setPrice2, (state, { payload: { price } }) =>
    changeForm(withoutErrorOf(state, 'price2'), { price2: toRecord(price) }),
  ),
  on(actions.setTotal, (state, { payload: { total } }) =>
    changeForm(getCurrentForm(state).activeInput === 'amount' ? state : withoutErrorOf(state, 'total'), {
      total: toRecord(total),
    }),
  ),
  on(actions.setTriggerType, (state, { payload }) => changeForm(state, payload)),
  on(actions.setLeverage, (state, { payload: { leverage } }) =>
    changeForm(withoutErrors(state), { leverage, ...(leverage === null && { reduceOnly: false }) }),
  ),
  on(actions.setExpirationDate, (state, { payload: { expirationDate } }) =>
    changeForm(state, { expirationDate, ioc: false }),
  ),
  on(actions.setIoc, state => changeForm(state, { ioc: true, expirationDate: null })),
  on(actions.setFeeCurrency, (state, { payload }) => changeForm(state, payload)),
  on(actions.setCloseOrderType, (state, { payload: { closeOrderType } }) =>
    changeForm(state, changeCloseOrder(getCurrentForm(state), closeOrderType)),
  ),
  on(actions.setClosePrice, (state, { payload: { closePrice } }) =>
    changeForm(state, { closePrice: toRecord(closePrice) }),
  ),
  on(actions.setClosePrice2, (state, { payload: { closePrice } }) =>
    changeForm(state, { closePrice2: toRecord(closePrice) }),
  ),
  on(actions.setPostOnly, (state, { payload: { active } }) => changeForm(state, { postOnly: active })),
  on(actions.setReduceOnly, (state, { payload: { active } }) => changeForm(state, { reduceOnly: active })),
  on(actions.setActiveInput, (state, { payload }) => changeForm(state, payload)),
  on(actions.setDisplayVolume, (state, { payload: { displayVolume } }) =>
    changeForm(withoutErrorOf(state, 'displayVolume'), { displayVolume: toRecord(displayVolume) }),
  ),
  on(actions.setTrailingStopMaxDeviation, (state, { payload }) =>
    changeForm(withoutErrors(state), {
      trailingStopMaxDeviation: toRecord(payload.trailingStopMaxDeviation),
    }),
  ),
  on(actions.setTrailingStopMaxDeviationUnit, (state, { payload }) => changeForm(state, payload)),
  on(actions.setCloseTrailingStopMaxDeviation, (state, { payload }) =>
    changeForm(withoutErrors(state), {
      closeTrailingStopMaxDeviation: toRecord(payload.trailingStopMaxDeviation),
    }),
  ),
  on(actions.setCloseTrailingStopMaxDeviationUnit, (state, { payload }) =>
    changeForm(state, { closeTrailingStopDeviationUnit: payload.trailingStopDeviationUnit }),
  ),

  on(actions.setSkipOrderConfirmation, (state, { payload: { active } }) => ({
    ...state,
    skipOrderConfirmation: active,
  })),
  on(actions.setPersistOrderFormDetails, (state, { payload: { active } }) => ({
    ...state,
    persistOrderFormDetails: active,
    orderForms: active ? state.orderForms : {},
  })),
  on(actions.setViewedMarginTerms, state => ({ ...state, viewedMarginTerms: true })),
  on(actions.setDismissMarginBanner, state => ({ ...state, dismissedMarginBanner: true })),

  on(actions.setOrderFormErrors, (state, { payload: { errors } }) => ({ ...state, errors })),
  on(actions.setSuitabilityLimitConfirmationStatus, (state, { payload: { status } }) => ({
    ...state,
    suitabilityLimitConfirmationStatus: status,
  })),
  on(setShowTradeTicket, (state, { payload: { show } }) => (show ? state : withoutErrors(state))),

  // A code serves one request.
  on(actions.setTradingTfa, (state, { payload: { tfa } }) => ({ ...state, tradingTfa: tfa })),
  on(actions.createOrderSuccess, forgetCode),
  on(actions.createOrderError, forgetCode),
  on(cancelOrderSuccess, forgetCode),
  on(cancelOrderError, forgetCode),
  on(successEditOrder, forgetCode),

  on(actions.resetOrderForms, forgetForms),
  on(signOut, forgetForms),
])

/**
 * Only the whitelisted fields outlive a restart; the trading code, the errors and the current pair
 * don't. Five fields that take turns of 250 ms need about 1.25 seconds for a full round, so a
 * longer pause or more fields delay the first write further.
 */
export const spotCreateOrderReducer = persistReducer<State>(
  {
    key: 'spotCreateOrderReducer',
    whitelist: [
      'skipOrderConfirmation',
      'persistOrderFormDetails',
      'orderForms',
      'dismissedMarginBanner',
      'viewedMarginTerms',
    ],
    transforms: [ExpirationDateTransform],
    throttle: PAUSE_BETWEEN_WRITES_IN_MS,
  },
  reducer,
)
