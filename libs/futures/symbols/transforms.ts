/*
 * Converts what the futures venue sends into the records that the rest of the app works with. Open
 * orders, positions, fills and public trades each have one function that maps a single message,
 * and an entry of the trade history becomes the same kind of trade as a fill from the feed. The
 * helpers at the top are shared by these functions: they multiply and divide through NumberValue,
 * turn amounts into text and map the venue's ways of telling a side onto buy and sell. Nothing is
 * kept between calls.
 */
import i18next from 'i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import { parseSymbol } from '@veltra/market-data/parseSymbol'
import type { FuturesInstrument } from './createFuturesSymbol'
import type { HistoricOrder } from './orderHistory'
import type * as records from './records'

const toText = (value: number | string) => new NumberValue(value).toString()
/**
 * The result stays a NumberValue, so that each caller can take it as a number or as text.
 */
const product = (...[first, second]: [number | string, number | string]) =>
  new NumberValue(first).multiply(second)
/**
 * Fractions stay: 1500 ms become '1.5'.
 */
const toSeconds = (milliseconds: number) => new NumberValue(milliseconds).divide(1000).toString()
const toSide = (isBuy: boolean): OrderSide => (isBuy ? 'buy' : 'sell')

/** In percent, with two decimals. However little has traded, it is more than nothing. */
export const calculatePercentFill = (filled: string | number | undefined, size: number | string) =>
  Number(filled) > 0 ? Math.max(1, Math.round((Number(filled) / Number(size)) * 10_000)) / 100 : 0

/**
 * The first of each pair holds without a limit price, the second with one. A trailing stop is the
 * same type either way.
 */
const ORDER_TYPES: Readonly<Record<string, readonly [records.FuturesOrderType, records.FuturesOrderType]>> = {
  stop: ['stop-loss', 'stop-loss-limit'],
  take_profit: ['take-profit', 'take-profit-limit'],
  trailing_stop: ['trailing-stop', 'trailing-stop'],
}

/**
 * A limit price of 0 counts as none here. A stop with a limit price of 95 becomes
 * 'stop-loss-limit', and a type that the table lacks becomes 'limit', whatever its prices are.
 */
const getOrderType = ({ type, limit_price }: records.FuturesOrderMessage) =>
  ORDER_TYPES[type]?.[limit_price ? 1 : 0] ?? 'limit'

/**
 * Any other signal, or none, ends as null in the open order.
 */
const TRIGGERS: Readonly<Record<string, 'last' | 'index'>> = { last: 'last', spot: 'index' }

export const transformOpenOrderFromFutures = (
  order: records.FuturesOrderMessage,
): records.FuturesOpenOrder => {
  const type = getOrderType(order)
  const { pair } = parseSymbol(order.instrument)
  // Only a missing value becomes 0. Without the default an untouched order that doesn't mention it
  // would have no usable volumeExecuted.
  const { filled = 0 } = order
  // The venue's qty is only what is left, so the filled part is added back: qty 3 with filled 1 is
  // an order of 4, and 25 percent of it is filled.
  const size = new NumberValue(order.qty).add(filled).toNumber()
  // With || a limit price of 0 falls through to the stop price, so a stop of 2 at 90 without a
  // limit costs 180. An order with neither price costs 0.
  const averagePrice = order.limit_price || order.stop_price || 0
  // Unlike the average price, this keeps a limit price of 0 and only turns a missing one into
  // null.
  const limitPrice = order.limit_price ?? null
  // For other types both trailing fields below become null, even if the message carries options.
  const trailing = type === 'trailing-stop' ? order.trailing_stop_options : undefined
  return {
    orderId: order.order_id,
    instrument: order.instrument,
    type,
    side: toSide(order.direction === 0),
    size,
    pair,
    ticker: pair.replace('/', ''),
    averagePrice,
    price: isTriggerOrderType(type) ? (order.stop_price ?? null) : limitPrice,
    price2: isTriggerWithLimitPriceOrderType(type) ? limitPrice : null,
    cost: product(size, averagePrice).toNumber(),
    status: 'open',
    openedTime: new Date(order.time),
    reduceOnly: !!order.reduce_only,
    volumeExecuted: filled,
    percentFill: calculatePercentFill(filled, size),
    trigger: TRIGGERS[order.triggerSignal ?? ''] ?? null,
    trailingMaxDeviation: trailing?.max_deviation ?? null,
    trailingUnit: trailing?.unit ?? null,
  }
}

export const transformOpenPositionFromFutures = (
  position: records.FuturesPositionMessage,
): records.FuturesPosition => {
  const { pair, baseCurrency: base, quoteCurrency: quote } = parseSymbol(position.instrument)
  // The sign of the balance tells only the side: -2 is a 'sell' of size 2, and the costs are
  // computed from the unsigned size.
  const size = Math.abs(position.balance)
  return {
    instrument: position.instrument,
    pair,
    base,
    quote,
    type: toSide(position.balance > 0),
    net: toText(position.pnl),
    cost: product(size, position.entry_price).toString(),
    markedCost: product(size, position.mark_price).toString(),
    volume_open: toText(size),
    margin: toText(position.initial_margin),
    leverage: toText(position.effective_leverage),
    positions: 1,
    averagePrice: toText(position.entry_price),
    profitAndLoss: formatPercentage(position.return_on_equity * 100, false, true, true),
    entryPrice: position.entry_price,
    markPrice: position.mark_price,
    indexPrice: position.index_price,
    liquidation: position.liquidation_threshold,
    unrealizedFunding: position.unrealized_funding,
    maintenanceMargin: position.maintenance_margin,
    fee: '',
    volume: '',
    volume_closed: '',
    time: '',
  }
}

export const transformFillFromFutures = (fill: records.FuturesFillMessage): records.FuturesTrade => ({
  instrument: fill.instrument,
  pair: parseSymbol(fill.instrument).pair,
  time: toSeconds(fill.time),
  type: toSide(fill.buy),
  order_type: fill.order_type,
  transaction_id: fill.fill_id,
  order_transaction_id: fill.order_id,
  price: toText(fill.price),
  volume: toText(fill.qty),
  cost: product(fill.qty, fill.price).toString(),
  fee: toText(fill.fee_paid),
  fee_currency: fill.fee_currency,
})

/** Lists need a number for each trade, the venue has a text. */
const hash = (text: string) => {
  let result = 0
  for (let index = 0; index < text.length; index++) {
    // Math.imul and | 0 keep the result a signed 32-bit integer at each step, so it may be
    // negative. The same text always gives the same number ('ab' gives 97 * 31 + 98 = 3105), but
    // two texts may share one.
    result = (Math.imul(31, result) + text.charCodeAt(index)) | 0
  }
  return result
}

export const transformFutureMarketTradeToPublicTrade = (
  trade: records.PublicTradeMessage,
): records.PublicTrade => ({
  id: hash(trade.uid),
  price: trade.price,
  volume: trade.qty,
  time: dateTimePresets.TIME_24_WITH_SECONDS(i18next.language)(new Date(trade.time)),
  buySell: toSide(trade.side === 'buy'),
})

/** A fill in the venue's history. */
export interface FuturesExecution {
  uid: string
  price: string
  quantity: string | number
  markPrice?: string
  /** Milliseconds since the epoch. */
  timestamp: number
  /**
   * Without it the fee of the trade is an empty text, which sums count as 0.
   */
  orderData?: { fee?: string }
  order: Pick<HistoricOrder, 'tradeable' | 'uid' | 'direction' | 'orderType'>
}

/**
 * The entry names no fee currency, so that field stays empty, and toFuturesOutcome then takes the
 * quote currency of the instrument.
 */
export const transformFutureHistoricTrade = (
  execution: FuturesExecution,
  { pair }: Pick<FuturesInstrument, 'pair'>,
): records.FuturesTrade => {
  const { uid, price, quantity, markPrice, timestamp, orderData, order } = execution
  // A pair without a slash becomes the base and leaves the quote empty.
  const [base = '', quote = ''] = pair.split('/')
  return {
    base,
    quote,
    instrument: order.tradeable,
    pair,
    price,
    volume: toText(quantity),
    cost: product(quantity, price).toString(),
    markPrice,
    fee: orderData?.fee ?? '',
    fee_currency: '',
    time: toSeconds(timestamp),
    transaction_id: uid,
    order_transaction_id: order.uid,
    type: toSide(order.direction === 'Buy'),
    order_type: order.orderType,
  }
}
