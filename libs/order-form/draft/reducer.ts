/*
 * Holds the order forms by pair, together with the errors of the current pair's form, the second
 * factor and the user's trading preferences, and keeps part of that over a reload. An action for a
 * field names its pair; the change is laid over that pair's form and written back through the side
 * form helpers, so the handlers needn't know whether a draft or a side form is being edited.
 * Amount and total are stored as they arrive: no handler works out one from the other. Signing out
 * empties the forms and forgets the second factor.
 */
import { omit } from 'es-toolkit/object'
import { cancelOrderError, cancelOrderSuccess } from '@veltra/api/apiSlice/actions/orderForm'
import { persistReducer } from '@veltra/framework/persist'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { signOut } from '@veltra/framework/signOut'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { clearPrice, initializeOrderForm, type OrderForm } from './OrderForm'
import * as actions from './actions'
import { ExpirationDateTransform } from './persistence'
import { addSideForm, readForm, removeSideForm, writeForm } from './sideForms'
import { INITIAL_STATE, NO_ERRORS, type OrderFormField, type SpotCreateOrderState } from './state'

type State = SpotCreateOrderState

/**
 * Market prices come with every tick, and each is part of a stored form. Fields take turns, so a new start stores nothing
 * before each has had its own.
 */
const PAUSE_BETWEEN_WRITES_IN_MS = 250

/**
 * An emptied field and a number that isn't finite both become null, so no form ever holds an
 * amount that can't be calculated with. The state gets plain records such as { value: '5' }, which
 * survive being stored as JSON.
 */
const toRecord = (value: NumberValue | null | undefined) => (value?.isFinite() ? value.toRecord() : null)

/**
 * A pair without a form gets the defaults, so that the first change to it writes a complete form.
 * With a mere fragment, readers would miss fields, and the check on stored forms would drop it
 * after a reload.
 */
const getForm = (state: State, pair: string) => readForm(state, pair) ?? initializeOrderForm()

/**
 * Fields that the change doesn't name keep their values, but one that is named and undefined
 * overwrites. Handlers that pass on the rest of a payload take `pair` out first, or it would end
 * up as a field of the form.
 */
const changeForm = (state: State, pair: string, change: Partial<OrderForm>) =>
  writeForm(state, pair, { ...getForm(state, pair), ...change })

/** The errors are those of the current pair's form. */
const withoutErrors = (state: State, pair = state.assetPairId): State =>
  pair === state.assetPairId ? { ...state, errors: NO_ERRORS } : state
/**
 * Takes away one field's error and leaves the others. Without such an error, or for a pair that
 * isn't the current one, the very same state comes back.
 */
const withoutErrorOf = (state: State, pair: string, field: OrderFormField): State =>
  pair === state.assetPairId && field in state.errors
    ? { ...state, errors: omit(state.errors, [field]) }
    : state

/**
 * Runs after failures as well as successes, so that a second try starts without a code until
 * setTradingTfa brings a new one.
 */
const forgetCode = (state: State): State => ({ ...state, tradingTfa: null })
/**
 * Side forms go together with the drafts, since they hold orders of the same user. Preferences and
 * the current pair stay.
 */
const forgetForms = (state: State): State => ({ ...state, orderForms: {}, sideForms: [], tradingTfa: null })

/** Amount and total hang on the price at which the order trades, and never on a mere trigger. */
const withoutPrice = (form: OrderForm): Partial<OrderForm> =>
  isTriggerWithLimitPriceOrderType(form.orderType) ? { price: null } : clearPrice(form)

/**
 * The order and the one that closes it share a single trigger signal. It therefore goes only when
 * neither type needs it: taking the closing order away leaves the signal of an order that waits
 * for a trigger itself. A signal that was chosen before is kept, and 'index' only fills the gap.
 * Prices that the new closing type has no use for are emptied, so that none of them stays behind
 * unseen.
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
 * In setOrderFormState the order of the spreads matters: defaults first, then the guess at
 * followsMarket, then the given fields, so that an explicit followsMarket wins. A new side empties
 * amount and total but keeps the price; buyers go on with the total, sellers with the amount.
 * Expiration date and ioc exclude each other, so setting one resets the other. While the user
 * enters the amount, a new total is only its result, and the total's error stays. Turning off
 * persistOrderFormDetails also drops the drafts held right now.
 */
const reducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setOrderFormState, (state, { payload: { pair, state: fields } }) =>
    // A price that comes without a word about it is somebody's choice.
    writeForm(state, pair, {
      ...initializeOrderForm(),
      followsMarket: !fields.price && !fields.price2,
      ...fields,
    }),
  ),
  on(actions.openSideForm, (state, { payload: { pair, purpose } }) =>
    addSideForm(withoutErrors(state, pair), pair, purpose),
  ),
  on(actions.leaveSideForm, (state, { payload: { pair, purpose } }) =>
    removeSideForm(withoutErrors(state, pair), pair, purpose),
  ),
  // That of the current pair is written anew by what follows, any other once its pair is looked at.
  on(actions.resetOrderForm, (state, { payload: { pair } }) => ({
    ...state,
    orderForms: omit(state.orderForms, [pair]),
  })),
  on(actions.storeAssetPairId, (state, { payload: { assetPairId, initOrderType } }) => ({
    ...withoutErrors(state),
    assetPairId,
    orderForms: {
      ...state.orderForms,
      [assetPairId]: state.orderForms[assetPairId] ?? initializeOrderForm({ orderType: initOrderType }),
    },
  })),

  on(actions.setTradeType, (state, { payload: { pair, tradeType } }) =>
    changeForm(withoutErrors(state, pair), pair, {
      tradeType,
      activeInput: tradeType === 'buy' ? 'total' : 'amount',
      amount: null,
      total: null,
      reduceOnly: false,
    }),
  ),
  on(actions.setAmount, (state, { payload: { pair, amount, external } }) =>
    changeForm(external ? state : withoutErrorOf(state, pair, 'amount'), pair, { amount: toRecord(amount) }),
  ),
  on(actions.setPrice, (state, { payload: { pair, price, external } }) => {
    // Converted first, because a price that isn't finite has to take the same way as an empty one.
    const record = toRecord(price)
    // A new price leaves amount and total alone. An empty one drops whichever the user didn't
    // enter last: with activeInput 'total', a total of 100 stays, while an amount of 0.002 that
    // came from a price of 50000 becomes null. Where the price is a mere trigger, both stay.
    // Emptying the field by hand also ends followsMarket, so the market's price doesn't count as
    // wanted there; an external null keeps it true until a price is known.
    return changeForm(external ? state : withoutErrorOf(state, pair, 'price'), pair, {
      ...(record ? { price: record } : withoutPrice(getForm(state, pair))),
      followsMarket: !!external,
    })
  }),
  on(actions.setPrice2, (state, { payload: { pair, price } }) =>
    changeForm(withoutErrorOf(state, pair, 'price2'), pair, {
      price2: toRecord(price),
      // It becomes the price when the order goes without a trigger, and is then as much the user's own.
      followsMarket: false,
    }),
  ),
  on(actions.setTotal, (state, { payload: { pair, total } }) =>
    changeForm(
      getForm(state, pair).activeInput === 'amount' ? state : withoutErrorOf(state, pair, 'total'),
      pair,
      { total: toRecord(total) },
    ),
  ),
  on(actions.setTriggerType, (state, { payload: { pair, ...change } }) => changeForm(state, pair, change)),
  on(actions.setLeverage, (state, { payload: { pair, leverage } }) =>
    changeForm(withoutErrors(state, pair), pair, {
      leverage,
      ...(leverage === null && { reduceOnly: false }),
    }),
  ),
  on(actions.setExpirationDate, (state, { payload: { pair, expirationDate } }) =>
    changeForm(withoutErrorOf(state, pair, 'timeInForce'), pair, { expirationDate, ioc: false }),
  ),
  on(actions.setIoc, (state, { payload: { pair } }) =>
    changeForm(withoutErrorOf(state, pair, 'timeInForce'), pair, { ioc: true, expirationDate: null }),
  ),
  on(actions.setFeeCurrency, (state, { payload: { pair, ...change } }) => changeForm(state, pair, change)),
  on(actions.setCloseOrderType, (state, { payload: { pair, closeOrderType } }) =>
    changeForm(state, pair, changeCloseOrder(getForm(state, pair), closeOrderType)),
  ),
  on(actions.setClosePrice, (state, { payload: { pair, closePrice } }) =>
    changeForm(state, pair, { closePrice: toRecord(closePrice) }),
  ),
  on(actions.setClosePrice2, (state, { payload: { pair, closePrice } }) =>
    changeForm(state, pair, { closePrice2: toRecord(closePrice) }),
  ),
  on(actions.setPostOnly, (state, { payload: { pair, active } }) =>
    changeForm(withoutErrorOf(state, pair, 'timeInForce'), pair, { postOnly: active }),
  ),
  on(actions.setReduceOnly, (state, { payload: { pair, active } }) =>
    changeForm(state, pair, { reduceOnly: active }),
  ),
  on(actions.setFormInUse, storePayload),
  on(actions.setActiveInput, (state, { payload: { pair, ...change } }) => changeForm(state, pair, change)),
  on(actions.setDisplayVolume, (state, { payload: { pair, displayVolume } }) =>
    changeForm(withoutErrorOf(state, pair, 'displayVolume'), pair, {
      displayVolume: toRecord(displayVolume),
    }),
  ),
  on(actions.setTrailingStopMaxDeviation, (state, { payload: { pair, trailingStopMaxDeviation } }) =>
    changeForm(withoutErrors(state, pair), pair, {
      trailingStopMaxDeviation: toRecord(trailingStopMaxDeviation),
    }),
  ),
  on(actions.setTrailingStopMaxDeviationUnit, (state, { payload: { pair, ...change } }) =>
    changeForm(state, pair, change),
  ),
  on(actions.setCloseTrailingStopMaxDeviation, (state, { payload: { pair, trailingStopMaxDeviation } }) =>
    changeForm(withoutErrors(state, pair), pair, {
      closeTrailingStopMaxDeviation: toRecord(trailingStopMaxDeviation),
    }),
  ),
  on(
    actions.setCloseTrailingStopMaxDeviationUnit,
    (state, { payload: { pair, trailingStopDeviationUnit } }) =>
      changeForm(state, pair, { closeTrailingStopDeviationUnit: trailingStopDeviationUnit }),
  ),

  // An order whose fate stays unknown can be sent again just as it was.
  on(actions.createOrder, (state, { payload: { order } }) => ({
    ...changeForm(state, order.pair, { ...order.form, followsMarket: false }),
    // Who is in a field from now on works on the next order.
    formInUse: null,
  })),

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
  on(setShowTradeTicket, (state, { payload: { show } }) =>
    show ? state : removeSideForm(withoutErrors(state), undefined, 'closing'),
  ),

  // A code serves one request.
  on(actions.setTradingTfa, (state, { payload: { tfa } }) => ({ ...state, tradingTfa: tfa })),
  on(actions.createOrderSuccess, forgetCode),
  on(actions.createOrderError, forgetCode),
  on(cancelOrderSuccess, forgetCode),
  on(cancelOrderError, forgetCode),
  on(actions.successEditOrder, forgetCode),

  on(actions.resetOrderForms, forgetForms),
  on(signOut, forgetForms),
])

/**
 * Only the listed fields outlive a reload. The second factor must never join them, and errors,
 * side forms and the current pair start from the initial state. The transform picks its field by
 * the name 'orderForms'; under another name, expiration dates would come back as texts and old
 * market prices as if they were current. Each further field delays the first write: five of them
 * at 250 ms take about 1.25 s.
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
    drafts: ['orderForms'],
    transforms: [ExpirationDateTransform],
    throttle: PAUSE_BETWEEN_WRITES_IN_MS,
  },
  reducer,
)
