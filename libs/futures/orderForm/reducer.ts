import { isEqual } from 'es-toolkit/predicate'
import type { OrderSide } from '@veltra/api/enumerations'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { persistReducer } from '@veltra/framework/persist'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import * as actions from './actions'
import { DEFAULT_FORM_ERRORS } from './constants'
import { storedFuturesForms } from './persistence'
import {
  INITIAL_STATE,
  initializeFuturesOrderForm,
  readFuturesForm,
  type FuturesCreateOrderState,
  type FuturesOrderForm,
} from './state'

type State = FuturesCreateOrderState
interface FieldChange {
  payload: { instrument: string } & Partial<FuturesOrderForm>
}

const store = (value?: NumberValue | null) => value?.toRecord() ?? null

/** What was told of one market must not be taken for another's. */
const NOTHING_KNOWN = {
  maxOrder: undefined,
  requiredMargin: undefined,
  formValidationFlags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
}

const setDraft = (state: State, instrument: string, form: FuturesOrderForm): State => ({
  ...state,
  orderForms: { ...state.orderForms, [instrument]: form },
})

const setForm = (state: State, instrument: string, form: FuturesOrderForm): State =>
  state.closingForm?.instrument === instrument
    ? { ...state, closingForm: { instrument, form } }
    : setDraft(state, instrument, form)

const changeForm = (state: State, instrument: string, change: Partial<FuturesOrderForm>): State => {
  const form = readFuturesForm(state, instrument)
  const changed = form && { ...form, ...change }
  // As long as it stays the same, a form is the one that was sent.
  return changed && !isEqual(changed, form) ? setForm(state, instrument, changed) : state
}

const changeField = (state: State, { payload: { instrument, ...change } }: FieldChange) =>
  changeForm(state, instrument, change)

/** The slider stands for a share of something else from now on, and the size stays. */
const changeRange = (state: State, action: FieldChange): State => ({
  ...changeField(state, action),
  focusedControl: state.focusedControl === 'slider' ? null : state.focusedControl,
})

/** Only limit orders offer these choices; on any other type they would send an order that nobody asked for. */
const dropHiddenChoices = (form: FuturesOrderForm): FuturesOrderForm =>
  form.orderType === 'limit' ? form : { ...form, ioc: false, postOnly: false }

/** What is marked as wrong is so in the active form, and the margin is that of its order. */
const withoutFindings = (state: State): State => ({
  ...state,
  requiredMargin: undefined,
  formValidationFlags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
})

const leaveClosingForm = (state: State): State =>
  state.closingForm ? { ...withoutFindings(state), closingForm: undefined } : state

const resetForm = (state: State, instrument: string, side: OrderSide = 'buy'): State => {
  const reset = setDraft(state, instrument, { ...initializeFuturesOrderForm(), side })
  return instrument === state.activeInstrument ? withoutFindings(reset) : reset
}

const reducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setFuturesOrderFormIsOpen, state => ({ ...state, isOpen: true })),
  on(actions.setFuturesOrderFormIsClosed, state => ({ ...state, isOpen: false })),
  on(actions.setFuturesOrderFormActiveInstrument, (state, { payload: { instrument } }) => {
    const known = state.activeInstrument === instrument ? {} : NOTHING_KNOWN
    const next = { ...state, ...known, activeInstrument: instrument }
    if (!instrument || state.orderForms[instrument]) return next
    return setDraft(next, instrument, initializeFuturesOrderForm())
  }),
  on(actions.setFuturesOrderFormInstrumentState, (state, { payload }) =>
    setForm(
      state,
      payload.instrument,
      dropHiddenChoices({ ...initializeFuturesOrderForm(), ...payload.state }),
    ),
  ),
  on(actions.setFuturesOrderFormPrefilled, (state, { payload: { instrument, form } }) => {
    const before = readFuturesForm(state, instrument) ?? initializeFuturesOrderForm()
    return setForm(state, instrument, dropHiddenChoices({ ...before, followsMarket: false, ...form }))
  }),
  on(actions.openFuturesClosingForm, (state, { payload: { instrument } }) => ({
    ...withoutFindings(state),
    closingForm: { instrument, form: initializeFuturesOrderForm() },
  })),
  on(actions.leaveFuturesClosingForm, (state, { payload: { instrument } }) =>
    state.closingForm?.instrument === instrument ? leaveClosingForm(state) : state,
  ),
  on(setShowTradeTicket, (state, { payload: { show } }) => (show ? state : leaveClosingForm(state))),
  on(actions.resetFuturesOrderForm, (state, { payload: { instrument, side } }) =>
    resetForm(state, instrument, side),
  ),
  on(actions.resetAllFuturesOrderForms, state => {
    const { activeInstrument } = state
    const empty = { ...state, orderForms: {}, closingForm: undefined }
    return activeInstrument ? resetForm(empty, activeInstrument) : withoutFindings(empty)
  }),

  on(actions.setFuturesOrderFormOrderType, (state, { payload: { instrument, type: orderType } }) => {
    const form = readFuturesForm(state, instrument)
    if (!form) return state
    const changed = setForm(state, instrument, dropHiddenChoices({ ...form, orderType }))
    return instrument === state.activeInstrument
      ? { ...changed, formValidationFlags: DEFAULT_FORM_ERRORS }
      : changed
  }),
  on(actions.setFuturesOrderFormSize, (state, { payload: { instrument, size } }) =>
    changeForm(state, instrument, { size: store(size) }),
  ),
  on(actions.setFuturesOrderFormLimitPrice, (state, { payload: { instrument, limitPrice, followsMarket } }) =>
    changeForm(state, instrument, { limitPrice: store(limitPrice), followsMarket }),
  ),
  on(actions.setFuturesOrderFormStopPrice, (state, { payload: { instrument, stopPrice } }) =>
    changeForm(state, instrument, { stopPrice: store(stopPrice) }),
  ),
  on(
    actions.setFuturesOrderFormTrailingStopMaxDeviation,
    (state, { payload: { instrument, trailingStopMaxDeviation } }) =>
      changeForm(state, instrument, { trailingStopMaxDeviation: store(trailingStopMaxDeviation) }),
  ),
  on(actions.setFuturesOrderFormTradeSide, changeRange),
  on(actions.setFuturesOrderReduceOnly, changeRange),
  on(actions.setFuturesOrderPostOnly, changeField),
  on(actions.setFuturesTriggerSignal, changeField),
  on(actions.setFuturesOrderFormTrailingStopMaxDeviationUnit, changeField),
  // What has to trade at once can't wait for others.
  on(actions.setFuturesOrderIOC, (state, { payload: { instrument, ioc } }) =>
    changeForm(state, instrument, { ioc, ...(ioc && { postOnly: false }) }),
  ),
  // An order whose fate stays unknown can be sent again just as it was.
  on(actions.submitFuturesOrder, (state, { payload: { order } }) => ({
    ...setForm(state, order.instrument, order.form),
    // Who is in a field from now on works on the next order.
    focusedControl: null,
    createdOrderId: null,
    submitOrderError: null,
  })),
  on(actions.submitFuturesOrderSuccess, (state, { payload }) => ({
    ...state,
    createdOrderId: payload.orderId,
    submitOrderError: null,
  })),
  on(actions.submitFuturesOrderError, (state, { payload }) => ({
    ...state,
    submitOrderError: payload.error,
  })),

  on(actions.setFuturesOrderMaxOrderSize, storePayload),
  on(actions.setFuturesOrderRequiredMargin, storePayload),
  on(actions.setFuturesOrderFormValidations, (state, { payload }) => ({
    ...state,
    formValidationFlags: { ...state.formValidationFlags, ...payload.formValidationFlags },
  })),
  on(actions.setFuturesOrderFormFocusedControl, storePayload),
  on(actions.setFuturesCreateOrderFormError, (state, { payload }) => ({
    ...state,
    formErrors: payload.errors,
  })),

  on(actions.setFuturesLeveragePreferences, (state, { payload }) => ({
    ...state,
    ...payload,
    leveragePreferencesFetchedAt: Date.now(),
  })),
  on(actions.updateLeveragePreference, (state, { payload: { symbol = state.activeInstrument } }) => ({
    ...state,
    leverageChangeOf: symbol,
    leveragePreferencesError: undefined,
  })),
  on(actions.updateLeveragePreferenceSuccess, state => ({ ...state, leveragePreferencesError: undefined })),
  on(actions.updateLeveragePreferenceError, (state, { payload }) => ({
    ...state,
    leveragePreferencesError: payload.error,
  })),
  on(actions.setFuturesPnlPreferences, (state, { payload }) => ({
    ...state,
    ...payload,
    pnlPreferencesFetchedAt: Date.now(),
  })),
  on(actions.updatePnlPreference, state => ({ ...state, pnlPreferencesError: undefined })),
  on(actions.updatePnlPreferenceSuccess, state => ({ ...state, pnlPreferencesError: undefined })),
  on(actions.updatePnlPreferenceError, (state, { payload }) => ({
    ...state,
    pnlPreferencesError: payload.error,
  })),
])

export const futuresCreateOrderReducer = persistReducer<State>(
  {
    key: 'FuturesCreateOrderReducer',
    whitelist: ['orderForms'],
    drafts: ['orderForms'],
    transforms: [storedFuturesForms],
  },
  reducer,
)
