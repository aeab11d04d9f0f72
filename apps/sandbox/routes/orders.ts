import {
  cancelOrder,
  cancelOrders,
  createOrder,
  createOrderBatch,
  editOrder,
  getClosedOrders,
  getOpenOrders,
  getOrderHistory,
  readOrder,
} from '@veltra/api/operations/orders'
import { checkCode } from '../accounts/security'
import { isRecord } from '../isRecord'
import { Rejection } from '../Rejection'
import { cutList } from '../http/cutList'
import { readNumber, readText } from '../http/read'
import { invalidArgument } from '../http/Refusal'
import { signedIn, type Query, type SignedInCall } from '../http/route'
import { describeOrder, toOrderRecord } from '../trading/orderRecords'
import { checkRegion } from '../trading/regionalRules'
import { readChanges, readTerms } from '../trading/readTerms'

const PAGE = 50

const hasCommonNames = (query: Query) => query.preferred_asset_name === 'new'

/** Orders can still be canceled then. */
function checkIsOpen({ exchange }: SignedInCall): void {
  if (exchange.faults.system === 'maintenance') throw new Rejection('Service:Market in maintenance')
}

function place(call: SignedInCall, body: Record<string, unknown>) {
  checkIsOpen(call)
  const { account, exchange } = call
  const terms = readTerms(body, exchange.market, account.country)
  checkRegion(exchange, account, terms)
  const order = exchange.tradingOf(account).place(terms, exchange.seconds())
  return { transaction_id: order.id, order_description: describeOrder(order.terms) }
}

export const orderRoutes = [
  signedIn(createOrder, call => {
    checkCode(call.account, 'tfa_trades_new', call.body.otp)
    return place(call, call.body)
  }),

  signedIn(createOrderBatch, call => {
    const { orders, pair, otp } = call.body
    if (!Array.isArray(orders) || !orders.every(isRecord)) throw invalidArgument('orders')
    checkCode(call.account, 'tfa_trades_new', otp)
    return { orders: orders.map(order => place(call, { pair, ...order })) }
  }),

  signedIn(editOrder, call => {
    checkIsOpen(call)
    const { account, exchange, body } = call
    checkCode(account, 'tfa_trades_new', body.otp)
    const trading = exchange.tradingOf(account)
    const id = readText(body, 'txid')
    const changes = readChanges(body, trading.findOpen(id).terms)
    const order = trading.edit(id, changes, exchange.seconds())
    return { originaltxid: id, txid: order.id, description: describeOrder(order.terms) }
  }),

  signedIn(cancelOrders, ({ account, exchange, body }) => {
    checkCode(account, 'tfa_trades_cancel', body.otp)
    return { count: exchange.tradingOf(account).cancelAll(exchange.seconds()) }
  }),

  signedIn(cancelOrder, ({ account, exchange, body, params }) => {
    checkCode(account, 'tfa_trades_cancel', body.otp)
    exchange.tradingOf(account).cancel(params.order_id, exchange.seconds())
    return { count: 1 }
  }),

  signedIn(getOpenOrders, ({ account, exchange, query }) =>
    exchange
      .tradingOf(account)
      .openOrders()
      .map(order => toOrderRecord(order, hasCommonNames(query))),
  ),

  // Newest close first.
  signedIn(getOrderHistory, ({ account, exchange, query }) => {
    const closed = exchange.tradingOf(account).closedOrders()
    const page = cutList(closed, {
      start: query.close_start,
      end: query.close_end,
      markOf: ({ id, closeTime = 0 }) => ({ id, time: closeTime }),
    })
    return {
      closed: page
        .slice(0, readNumber(query, 'close_count', PAGE))
        .map(order => toOrderRecord(order, hasCommonNames(query))),
      close_count: closed.length,
    }
  }),

  signedIn(getClosedOrders, ({ account, exchange, query }) =>
    exchange
      .tradingOf(account)
      .closedOrders()
      .slice(0, PAGE)
      .map(order => toOrderRecord(order, hasCommonNames(query))),
  ),

  signedIn(readOrder, ({ account, exchange, params, query }) =>
    toOrderRecord(exchange.tradingOf(account).find(params.order_id), hasCommonNames(query)),
  ),
]
