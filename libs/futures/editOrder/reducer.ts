import isEqual from 'fast-deep-equal'
import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'
import {
  INITIAL_STATE,
  initializeFuturesEditOrderForm,
  type FuturesEditOrderForm,
  type FuturesEditOrderState,
} from './state'

type State = FuturesEditOrderState

const ZERO = { value: '0' }

const change = (state: State, form: Partial<FuturesEditOrderForm>): State => ({
  ...state,
  isDirty: true,
  editForm: { ...(state.editForm ?? initializeFuturesEditOrderForm()), ...form },
})

const changeActive = (state: State, form: Partial<FuturesEditOrderForm>) =>
  state.activeOrderId ? change(state, form) : state

export const futuresEditOrderReducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setFuturesEditOrderOrderId, (state, { payload: { orderId, params } }) =>
    orderId
      ? { ...state, activeOrderId: orderId, editForm: params ?? initializeFuturesEditOrderForm() }
      : INITIAL_STATE,
  ),
  on(actions.setFuturesEditOrderFormSize, (state, { payload: { size } }) =>
    changeActive(state, { size: size?.toRecord() ?? null }),
  ),
  on(actions.setFuturesEditOrderFormLimitPrice, (state, { payload: { limitPrice } }) =>
    changeActive(state, { limitPrice: limitPrice?.toRecord() ?? ZERO }),
  ),
  on(actions.setFuturesEditOrderFormStopPrice, (state, { payload: { stopPrice } }) =>
    changeActive(state, { stopPrice: stopPrice?.toRecord() ?? ZERO }),
  ),
  on(actions.setFuturesEditOrderFormTrailingStopMaxDeviation, (state, { payload }) =>
    change(state, { trailingStopMaxDeviation: payload.trailingStopMaxDeviation?.toRecord() ?? null }),
  ),
  on(actions.setFuturesEditOrderFormTrailingStopMaxDeviationUnit, (state, { payload }) =>
    change(state, payload),
  ),
  on(actions.setFuturesEditOrderFormPrefilled, (state, { payload }) => change(state, payload.form)),
  on(actions.setFuturesEditOrderFormValidations, (state, { payload: { formValidationFlags } }) =>
    isEqual(state.formValidationFlags, formValidationFlags)
      ? state
      : { ...state, formValidationFlags: { ...state.formValidationFlags, ...formValidationFlags } },
  ),
  on(actions.setFuturesEditOrderFormFocusedControl, (state, { payload }) => ({ ...state, ...payload })),
  on(actions.submitFuturesEditOrderSuccess, state => ({
    ...state,
    successAt: new Date().toISOString(),
    submitOrderError: null,
  })),
  on(actions.submitFuturesEditOrderError, (state, { payload }) => ({
    ...state,
    successAt: null,
    submitOrderError: payload.error,
  })),
  on(actions.submitFuturesEditOrderClearError, state => ({ ...state, submitOrderError: null })),
])
