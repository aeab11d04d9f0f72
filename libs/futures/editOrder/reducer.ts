import { isEqual } from 'es-toolkit/predicate'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import * as actions from './actions'
import {
  INITIAL_STATE,
  initializeFuturesEditOrderForm,
  type FuturesEditOrderForm,
  type FuturesEditOrderState,
} from './state'

type State = FuturesEditOrderState

const ZERO = { value: '0' }

/** Another order may be edited by now. */
const change = (state: State, orderId: string, form: Partial<FuturesEditOrderForm>): State =>
  state.activeOrderId === orderId
    ? {
        ...state,
        isDirty: true,
        editForm: { ...(state.editForm ?? initializeFuturesEditOrderForm()), ...form },
      }
    : state

export const futuresEditOrderReducer = createReducer<State>(INITIAL_STATE, on => [
  on(actions.setFuturesEditOrderOrderId, (state, { payload: { orderId, params } }) =>
    orderId
      ? { ...state, activeOrderId: orderId, editForm: params ?? initializeFuturesEditOrderForm() }
      : INITIAL_STATE,
  ),
  on(actions.setFuturesEditOrderFormSize, (state, { payload: { orderId, size } }) =>
    change(state, orderId, { size: size?.toRecord() ?? null }),
  ),
  on(actions.setFuturesEditOrderFormLimitPrice, (state, { payload: { orderId, limitPrice } }) =>
    change(state, orderId, { limitPrice: limitPrice?.toRecord() ?? ZERO }),
  ),
  on(actions.setFuturesEditOrderFormStopPrice, (state, { payload: { orderId, stopPrice } }) =>
    change(state, orderId, { stopPrice: stopPrice?.toRecord() ?? ZERO }),
  ),
  on(
    actions.setFuturesEditOrderFormTrailingStopMaxDeviation,
    (state, { payload: { orderId, trailingStopMaxDeviation } }) =>
      change(state, orderId, { trailingStopMaxDeviation: trailingStopMaxDeviation?.toRecord() ?? null }),
  ),
  on(
    actions.setFuturesEditOrderFormTrailingStopMaxDeviationUnit,
    (state, { payload: { orderId, ...form } }) => change(state, orderId, form),
  ),
  on(actions.setFuturesEditOrderFormPrefilled, (state, { payload: { orderId, form } }) =>
    change(state, orderId, form),
  ),
  on(actions.setFuturesEditOrderFormValidations, (state, { payload: { formValidationFlags } }) =>
    isEqual(state.formValidationFlags, formValidationFlags)
      ? state
      : { ...state, formValidationFlags: { ...state.formValidationFlags, ...formValidationFlags } },
  ),
  on(actions.setFuturesEditOrderFormFocusedControl, storePayload),
  on(actions.submitFuturesEditOrderSuccess, state => ({ ...state, successAt: new Date().toISOString() })),
  on(actions.submitFuturesEditOrder, state => ({ ...state, successAt: null, submitOrderError: null })),
  on(actions.submitFuturesEditOrderError, (state, { payload }) => ({
    ...state,
    successAt: null,
    submitOrderError: payload.error,
  })),
  on(actions.submitFuturesEditOrderClearError, state => ({ ...state, submitOrderError: null })),
])
