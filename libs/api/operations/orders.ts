import { CsrfContextId } from '../CsrfContextId'
import { operationsOf, shape } from './operationsOf'

const operation = operationsOf('orders')

/** The second factor for trading, when the account asks for one. */
interface TradingCode {
  otp?: string
}

/** What is left out takes the exchange's default. Amounts and prices are decimal texts. */
export interface NewOrder extends TradingCode {
  pair: string
  direction: 'buy' | 'sell'
  order_type: string
  price?: string
  price2?: string
  volume: string
  volume_in_quote: boolean
  display_volume?: string
  leverage?: string
  margin?: boolean
  fee_in_base: boolean
  fee_in_quote: boolean
  post_only?: boolean
  reduce_only?: boolean
  time_in_force?: string
  /** Unix seconds. */
  expire_time?: string
  close?: { order_type: string; price: string; price2?: string }
  trigger?: 'index' | 'last' | null
  order_flags?: string[]
}

export interface OrderChange {
  txid: string
  pair: string
  volume: string
  price: string
  price2?: string
  post_only: boolean
  display_volume?: string
  skip_regional_checks?: boolean
}

export const cancelOrder = operation('cancelOrder', 'DELETE /orders/{order_id}', {
  payload: shape<TradingCode>,
})
export const cancelOrders = operation('cancelOrders', 'DELETE /orders', { payload: shape<TradingCode> })
export const createOrder = operation('createOrder', 'POST /orders', {
  csrf: CsrfContextId.TRADE,
  payload: shape<NewOrder>,
  result: shape<{ transaction_id: string; order_description: string }>,
})
export const createOrderBatch = operation('createOrderBatch', 'POST /orders/batch', {
  csrf: CsrfContextId.TRADE,
  payload: shape<Record<string, unknown>>,
})
export const editOrder = operation('editOrder', 'PUT /orders', {
  csrf: CsrfContextId.TRADE,
  payload: shape<OrderChange>,
  result: shape<{ originaltxid: string; txid: string }>,
})
export const getClosedOrders = operation('getClosedOrders', 'GET /orders/closed')
export const getOpenOrders = operation('getOpenOrders', 'GET /orders/open')
export const getOrderHistory = operation('getOrderHistory', 'GET /orders/history')
export const readOrder = operation('readOrder', 'GET /orders/{order_id}')
