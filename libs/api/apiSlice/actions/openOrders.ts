import { createAction } from '@veltra/framework/createAction'
import type { Order } from '../order'

/** Spot and margin orders, by their ids. */
export type OpenOrders = Readonly<Record<string, Order>>

export const fetch = createAction('API/OPEN_ORDERS/FETCH')
export const fetchDirect = createAction('POLLER/OPEN_ORDERS/FETCH_DIRECT')
/** Asks the private feed for all open orders again. */
export const resubscribe = createAction('API/OPEN_ORDERS/RESUBSCRIBE')
export const storeOpenOrders = createAction('API/OPEN_ORDERS/STORE', (orders: OpenOrders) => ({ orders }))
export const merge = createAction('API/OPEN_ORDERS/MERGE', (order: Order, transactionId: string) => ({
  order,
  transactionId,
}))
export const removeOrders = createAction('API/OPEN_ORDERS/REMOVE', (orderIds: readonly string[]) => ({
  orderIds,
}))
/** Orders of the private feed: all of them with `replace`, otherwise those that have changed. */
export const setOpenOrdersWs = createAction(
  'API/OPEN_ORDERS/SET_ORDERS_WS',
  (orders: OpenOrders, { replace }: { replace: boolean }) => ({ orders, replace }),
)

/** The context under which a failed load is kept among the API errors. */
export const FETCH_OPEN_ORDERS = fetch.type
