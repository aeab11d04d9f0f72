import { omit } from 'es-toolkit/object'
import { createReducer } from '@veltra/framework/createReducer'
import { NO_ORDER_EDITS, type OrderEdits } from '@veltra/market-data/tradingState'
import * as actions from './actions'

declare module '@veltra/framework/state' {
  interface RootState {
    editOrder: OrderEdits
  }
}

export const editOrderReducer = createReducer<OrderEdits>(NO_ORDER_EDITS, on => [
  on(actions.setError, (state, { payload: { orderId, error } }) => ({
    ...state,
    errors: error ? { ...state.errors, [orderId]: error } : omit(state.errors, [orderId]),
  })),
  on(actions.clearErrors, state => ({ ...state, errors: {} })),
  on(actions.successEditOrder, (state, { payload: { prevOrderId, newOrderId } }) => ({
    ...state,
    success: { ...state.success, [prevOrderId]: { prevOrderId, orderId: newOrderId } },
  })),
  on(actions.removeSuccess, (state, { payload: { orderId } }) => ({
    ...state,
    success: omit(state.success, [orderId]),
  })),
  on(actions.setOrderEditing, (state, { payload: { orderId, editing } }) => ({
    ...state,
    editing: editing ? { ...state.editing, [orderId]: true } : omit(state.editing, [orderId]),
  })),
])
