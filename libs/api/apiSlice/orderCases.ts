import { omit } from 'es-toolkit/object'
import { createAction } from '@veltra/framework/createAction'
import { on } from '@veltra/framework/createReducer'
import { createOrderSuccess, earnAllocationSuccess, submitFuturesOrderSuccess } from './actions/investments'
import { merge, removeOrders, setOpenOrdersWs, storeOpenOrders } from './actions/openOrders'
import { storeOpenPositions } from './actions/openPositions'
import * as form from './actions/orderForm'
import { mergeDeep } from './mergeDeep'
import type { ApiState } from './state'

// Actions of a package that builds on this one.
const createOrder = createAction('ORDER_FORM/CREATE')
const validateOrder = createAction('ORDER_FORM/VALIDATE')

const countSuccess = (state: ApiState): ApiState => ({
  ...state,
  successfulCreateOrders: state.successfulCreateOrders + 1,
})

export const orderCases = [
  on(storeOpenOrders, (state: ApiState, { payload: { orders } }) => ({
    ...state,
    openOrders: orders,
    openOrdersWebSocketsHaveLoaded: true,
    dataRequiringUpdate: { ...state.dataRequiringUpdate, openOrders: false },
  })),
  on(merge, (state: ApiState, { payload: { order, transactionId } }) => ({
    ...state,
    openOrders: { ...state.openOrders, [transactionId]: order },
    ordersLoading: false,
  })),
  on(removeOrders, (state: ApiState, { payload: { orderIds } }) => ({
    ...state,
    openOrders: omit(state.openOrders ?? {}, orderIds),
  })),
  on(setOpenOrdersWs, (state: ApiState, { payload: { orders, replace } }) => ({
    ...state,
    openOrders: replace ? orders : mergeDeep(state.openOrders, orders),
    openOrdersWebSocketsHaveLoaded: true,
  })),
  on(storeOpenPositions, (state: ApiState, { payload: { positions, groupedPositions } }) => ({
    ...state,
    openPositions: positions,
    openGroupedPositions: groupedPositions,
    dataRequiringUpdate: { ...state.dataRequiringUpdate, openPositions: false },
  })),

  on(form.fetchOrderError, (state: ApiState, { payload: { error } }) => ({
    ...state,
    ordersFetchError: error,
    ordersLoading: false,
  })),
  on(form.clearOrderFetchError, (state: ApiState) => ({ ...state, ordersFetchError: null })),
  on(form.cancelOrderError, (state: ApiState, { payload }) => ({
    ...state,
    orderCancelError: payload.error,
  })),
  on(form.cancelOrderSuccess, (state: ApiState) => ({ ...state, orderCancelError: null })),
  on(createOrder, (state: ApiState) => ({ ...state, orderCreating: true, orderCreateError: null })),
  on(form.createOrderError, (state: ApiState, { payload }) => ({
    ...state,
    orderCreating: false,
    orderCreateError: payload.error,
  })),
  on(validateOrder, (state: ApiState) => ({ ...state, orderValidating: true })),
  on(form.orderValidationDone, (state: ApiState) => ({ ...state, orderValidating: false })),

  on(createOrderSuccess, (state: ApiState) => countSuccess({ ...state, orderCreating: false })),
  on(submitFuturesOrderSuccess, countSuccess),
  on(earnAllocationSuccess, countSuccess),
]
