import { omit } from 'es-toolkit/object'
import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'

type ByOrder<Value> = Readonly<Record<string, Value>>

/** How the edits of open orders stand. */
interface OrderEdits {
  readonly editing: ByOrder<true>
  /** The order that has taken the place of the edited one. */
  readonly success: ByOrder<{ prevOrderId: string; orderId: string }>
  readonly errors: ByOrder<string>
}

declare module '@veltra/framework/state' {
  interface RootState {
    editOrder: OrderEdits
  }
}

const NO_ORDER_EDITS: OrderEdits = Object.freeze({ editing: {}, success: {}, errors: {} })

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
