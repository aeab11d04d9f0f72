import { NumberValue } from '@veltra/framework/NumberValue'
import type { Fill } from '../accounts/books'
import { availableOf, type Desk } from './desk'
import { feeTierOf, tradedVolume } from './fees'
import { averagePrice, type Traded } from './match'
import { LOT_DECIMALS, opposite, remainingOf, ZERO, type Order } from './order'
import { closePositions, openingPrice, positionsOf } from './positions'

const DECIMALS = 10

const share = (amount: NumberValue, percent: number) =>
  amount.multiply(percent).divide(100).withDecimals(LOT_DECIMALS, true)

/** Writes a trade down, and what the order has done so far. */
function record(desk: Desk, order: Order, { volume, cost }: Traded, fee: NumberValue, time: number) {
  const { pair, side, type, leverage } = order.terms
  order.executed = order.executed.add(volume)
  order.cost = order.cost.add(cost)
  order.fee = order.fee.add(fee)
  const isInBase = order.feeAsset === pair.base.code
  const fill: Fill = {
    transaction_id: desk.books.newId('T'),
    order_transaction_id: order.id,
    pair: pair.name,
    time,
    type: side,
    order_type: type,
    price: averagePrice({ volume, cost }, pair).toString(),
    cost: String(cost),
    fee: String(isInBase ? fee.multiply(cost).divide(volume, DECIMALS) : fee),
    ...(isInBase && { feeInBase: String(fee) }),
    volume: String(volume),
    margin: leverage ? String(cost.divide(leverage, DECIMALS)) : '0',
    ...(leverage && { leverage: String(leverage) }),
  }
  desk.books.fills.push(fill)
  return fill
}

/** Takes the fee in the other asset of the pair, also when a later order has spent what was left for the rest of it. */
function payFeeInOther(order: Order, price: NumberValue): void {
  const { base, quote } = order.terms.pair
  const isInBase = order.feeAsset === base.code
  order.feeAsset = isInBase ? quote.code : base.code
  order.fee = isInBase ? order.fee.multiply(price) : order.fee.divide(price, LOT_DECIMALS)
}

/** Exchanges the assets of a trade. A fee that can't be paid on top is taken from what the trade brings. */
function settleSpot(desk: Desk, order: Order, traded: Traded, percent: number, time: number): void {
  const { base, quote } = order.terms.pair
  const isBuy = order.terms.side === 'buy'
  const [spent, received] = isBuy ? [quote.code, base.code] : [base.code, quote.code]
  if (order.feeAsset === spent) {
    const price = traded.cost.divide(traded.volume)
    const whole = remainingOf(order, price).multiply(isBuy ? price : 1)
    const left = availableOf(desk, spent, order).subtract(whole)
    if (left.lt(share(whole, percent))) payFeeInOther(order, price)
  }
  const amounts = { [base.code]: traded.volume, [quote.code]: traded.cost.withDecimals(LOT_DECIMALS, true) }
  const fee = share(amounts[order.feeAsset] ?? traded.cost, percent)
  const { transaction_id: ref_id } = record(desk, order, traded, fee, time)
  for (const [asset, sign] of [
    [received, 1],
    [spent, -1],
  ] as const) {
    const amount = (amounts[asset] ?? traded.cost).multiply(sign)
    desk.books.book({ time, type: 'trade', ref_id, asset, amount, fee: asset === order.feeAsset ? fee : 0 })
  }
}

/** A trade on margin closes positions of the other side first and opens one with the rest. */
function settleMargin(desk: Desk, order: Order, traded: Traded, percent: number, time: number): void {
  const { pair, side, leverage = 1, isReduceOnly } = order.terms
  const { base, quote } = pair
  const price = traded.cost.divide(traded.volume)
  const opposed = positionsOf(desk.positions, pair, opposite(side))
  const closed = closePositions(opposed, traded.volume, () => price, time, percent)
  const opened = traded.volume.subtract(closed.volume)
  if (order.feeAsset === base.code) {
    const whole = share(remainingOf(order, price), percent)
    // Who sells what they have borrowed may own nothing of it.
    if (availableOf(desk, base.code).lt(whole)) payFeeInOther(order, price)
  }

  const trade = (volume: NumberValue, net: NumberValue) => {
    const cost = volume.multiply(price).withDecimals(DECIMALS, true)
    const isInBase = order.feeAsset === base.code
    const fee = share(isInBase ? volume : cost, percent)
    const fill = record(desk, order, { volume, cost }, fee, time)
    const booking = { time, type: 'margin' as const, ref_id: fill.transaction_id }
    if (!isInBase || !net.isZero()) {
      desk.books.book({ ...booking, asset: quote.code, amount: net, fee: isInBase ? 0 : fee })
    }
    if (isInBase) desk.books.book({ ...booking, asset: base.code, amount: 0, fee })
    return fill
  }
  if (closed.volume.gt(0)) trade(closed.volume, closed.net)
  if (isReduceOnly || opened.isZero()) return
  const fill = trade(opened, ZERO)
  desk.positions.push({ fill, pair, leverage, closedVolume: ZERO, closedNet: ZERO, paidUntil: time })
}

export function settle(
  desk: Desk,
  order: Order,
  traded: Traded,
  role: 'maker' | 'taker',
  time: number,
): void {
  const percent = feeTierOf(order.terms.pair, tradedVolume(desk.books, desk.market, time)).tier[role]
  const settleTrade = order.terms.leverage ? settleMargin : settleSpot
  const before = order.executed
  settleTrade(desk, order, traded, percent, time)
  const { pair, side } = order.terms
  desk.market.trades.publish(pair, {
    time,
    price: averagePrice(traded, pair).toNumber(),
    amount: order.executed.subtract(before).toNumber(),
    side: role === 'taker' ? side : opposite(side),
  })
}

/** Ends positions without a trade: the user pays what they have borrowed and keeps what was bought with it. */
export function settlePositions(desk: Desk, order: Order, time: number): void {
  const { pair, side, volume } = order.terms
  const open = positionsOf(desk.positions, pair, side)
  const closed = closePositions(open, new NumberValue(volume), openingPrice, time)
  order.executed = closed.volume
  order.cost = closed.cost
  const sign = side === 'buy' ? 1 : -1
  const booking = { time, type: 'settled' as const, ref_id: order.id }
  desk.books.book({ ...booking, asset: pair.base.code, amount: closed.volume.multiply(sign) })
  desk.books.book({ ...booking, asset: pair.quote.code, amount: closed.cost.multiply(-sign) })
}
