import { CsrfContextId } from '../CsrfContextId'
import { anyPayload, operationsOf, shape } from './operationsOf'
import type { InternalApiOrder, NewOrder, OrderChange, TradingCode } from './orderRecords'

const operation = operationsOf('orders')

/** With 'new', replies name assets as people do: "BTC" in place of "XBT". */
interface Naming {
  preferred_asset_name?: 'new'
}

interface HistoryPage extends Naming {
  open?: boolean
  close?: boolean
  close_count?: number
  /** An order's id or Unix seconds. */
  close_start?: string | number
  close_end?: string | number
}

export const cancelOrder = operation('cancelOrder', 'DELETE /orders/{order_id}', {
  payload: shape<TradingCode>,
})
export const cancelOrders = operation('cancelOrders', 'DELETE /orders', {
  payload: shape<TradingCode>,
  /** How many it has canceled. */
  result: shape<{ count?: number } | undefined>,
})
export const createOrder = operation('createOrder', 'POST /orders', {
  csrf: CsrfContextId.TRADE,
  payload: shape<NewOrder>,
  result: shape<{ transaction_id: string; order_description: string }>,
})
export const createOrderBatch = operation('createOrderBatch', 'POST /orders/batch', {
  csrf: CsrfContextId.TRADE,
  ...anyPayload,
})
export const editOrder = operation('editOrder', 'PUT /orders', {
  csrf: CsrfContextId.TRADE,
  payload: shape<OrderChange>,
  /** The changed order goes, and another takes its place. */
  result: shape<{ originaltxid: string; txid: string }>,
})
export const getClosedOrders = operation('getClosedOrders', 'GET /orders/closed')
export const getOpenOrders = operation('getOpenOrders', 'GET /orders/open', {
  query: shape<Naming>,
  result: shape<InternalApiOrder[]>,
  lists: { '': ['transaction_id', 'details.pair', 'details.type'] },
})
export const getOrderHistory = operation('getOrderHistory', 'GET /orders/history', {
  query: shape<HistoryPage>,
  result: shape<{ closed: InternalApiOrder[]; close_count?: number }>,
  lists: { closed: ['transaction_id', 'details.pair', 'details.type'] },
})
export const getOrderHistoryCacheKeys = getOrderHistory.cacheKeys
export const readOrder = operation('readOrder', 'GET /orders/{order_id}', {
  result: shape<InternalApiOrder>,
})
