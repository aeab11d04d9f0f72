import { createReducer } from '@veltra/framework/createReducer'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { persistReducer } from '@veltra/framework/persist'
import * as actions from './actions'
import { DEFAULT_FORM_ERRORS } from './constants'
import {
  INITIAL_STATE,
  initializeFuturesOrderForm,
  type FuturesCreateOrderState,
  type FuturesOrderForm,
} from './state'

type State = FuturesCreateOrderState

const store = (value?: NumberValue | null) => value?.toRecord() ?? null

/** What was told of one market must not be taken for another's. */
const NOTHING_KNOWN = {
  maxOrder: undefined,
  requiredMargin: undefined,
  formValidationFlags: DEFAULT_FORM_ERRORS,
  focusedControl: null,
}

const setForm = (state: State, instrument: string, form: FuturesOrderForm): State => ({
  ...state,
  orderForms: { ...state.orderForms, [instrument]: form },
})

const changeActive = (state: State, change: Partial<FuturesOrderForm>): State => {
  const { activeInstrument, orderForms } = state
  const form = activeInstrument && orderForms[activeInstrument]
  return form ? setForm(state, activeInstrument, { ...form, ...change }) : state
}

/** Only limit orders offer these choices; on any other type they would send an order that nobody asked for. */
const dropHiddenChoices = (form: FuturesOrderForm): FuturesOrderForm =>
  form.orderType === 'limit' ? form : { ...form, ioc: false, postOnly: false }

const resetActive = (state: State): State => {
  const { activeInstrument } = state
  const reset = activeInstrument ? setForm(state, activeInstrument, initializeFuturesOrderForm()) : state
  return { ...reset, formValidationFlags: DEFAULT_FORM_ERRORS, focusedControl: null }
}

const reducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setFuturesOrderFormIsOpen, state => ({ ...state, isOpen: true })),
  on(actions.setFuturesOrderFormIsClosed, state => ({ ...state, isOpen: false })),
  on(actions.setFuturesOrderFormActiveInstrument, (state, { payload: { instrument } }) => {
    const known = state.activeInstrument === instrument ? {} : NOTHING_KNOWN
    const next = { ...state, ...known, activeInstrument: instrument }
    if (!instrument || state.orderForms[instrument]) return next
    return setForm(next, instrument, initializeFuturesOrderForm())
  }),
  on(actions.setFuturesOrderFormInstrumentState, (state, { payload }) =>
    setForm(
      state,
      payload.instrument,
      dropHiddenChoices({ ...initializeFuturesOrderForm(), ...payload.state }),
    ),
  ),
  on(actions.setFuturesOrderFormPrefilled, (state, { payload }) => {
    const instrument = payload.instrument ?? state.activeInstrument
    if (!instrument) return state
    const form = state.orderForms[instrument] ?? initializeFuturesOrderForm()
    return setForm(state, instrument, dropHiddenChoices({ ...form, ...payload.form }))
  }),
  on(actions.resetFuturesOrderForm, resetActive),
  on(actions.resetAllFuturesOrderForms, state => resetActive({ ...state, orderForms: {} })),

  on(actions.setFuturesOrderFormTradeSide, (state, { payload }) => changeActive(state, payload)),
  on(actions.setFuturesOrderFormOrderType, (state, { payload: { type: orderType } }) => {
    const form = state.orderForms[state.activeInstrument ?? '']
    if (!form) return state
    const changed = changeActive(state, dropHiddenChoices({ ...form, orderType }))
    return { ...changed, formValidationFlags: DEFAULT_FORM_ERRORS }
  }),
  on(actions.setFuturesOrderFormSize, (state, { payload }) =>
    changeActive(state, { size: store(payload.size) }),
  ),
  on(actions.setFuturesOrderFormLimitPrice, (state, { payload }) =>
    changeActive(state, { limitPrice: store(payload.limitPrice) }),
  ),
  on(actions.setFuturesOrderFormStopPrice, (state, { payload }) =>
    changeActive(state, { stopPrice: store(payload.stopPrice) }),
  ),
  on(actions.setFuturesOrderReduceOnly, (state, { payload }) => changeActive(state, payload)),
  on(actions.setFuturesOrderIOC, (state, { payload }) => changeActive(state, { ioc: payload.isIOC })),
  on(actions.setFuturesOrderPostOnly, (state, { payload }) => changeActive(state, payload)),
  on(actions.setFuturesTriggerSignal, (state, { payload }) => changeActive(state, payload)),
  on(actions.setFuturesOrderFormTrailingStopMaxDeviation, (state, { payload }) =>
    changeActive(state, { trailingStopMaxDeviation: store(payload.trailingStopMaxDeviation) }),
  ),
  on(actions.setFuturesOrderFormTrailingStopMaxDeviationUnit, (state, { payload }) =>
    changeActive(state, payload),
  ),

  on(actions.setFuturesOrderMaxOrderSize, (state, { payload }) => ({ ...state, ...payload })),
  on(actions.setFuturesOrderRequiredMargin, (state, { payload }) => ({ ...state, ...payload })),
  on(actions.setFuturesOrderFormValidations, (state, { payload }) => ({
    ...state,
    formValidationFlags: { ...state.formValidationFlags, ...payload.formValidationFlags },
  })),
  on(actions.setFuturesOrderFormFocusedControl, (state, { payload }) => ({ ...state, ...payload })),
  on(actions.setFuturesCreateOrderFormError, (state, { payload }) => ({
    ...state,
    formErrors: payload.errors,
  })),

  on(actions.submitFuturesOrderSuccess, (state, { payload: { orderId, shouldPersist } }) => ({
    ...(shouldPersist ? state : resetActive(state)),
    createdOrderId: orderId,
    submitOrderError: null,
  })),
  on(actions.submitFuturesOrderError, (state, { payload }) => ({
    ...state,
    submitOrderError: payload.error,
  })),
  on(actions.submitFuturesOrderClearError, state => ({ ...state, submitOrderError: null })),

  on(actions.setFuturesLeveragePreferences, (state, { payload }) => ({
    ...state,
    ...payload,
    leveragePreferencesFetchedAt: Date.now(),
  })),
  ...[actions.updateLeveragePreference, actions.updateLeveragePreferenceSuccess].map(action =>
    on(action, state => ({ ...state, leveragePreferencesError: undefined })),
  ),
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
  { key: 'FuturesCreateOrderReducer', whitelist: ['orderForms'], timeout: 20_000 },
  reducer,
)
