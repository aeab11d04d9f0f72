import { NumberValue } from '@veltra/framework/NumberValue'
import type { Level } from '../market/createOrderBook'
import type { Pair } from '../market/pairs'
import { availableOf, type Desk } from './desk'
import {
  limitOf,
  LOT_DECIMALS,
  remainingOf,
  roundPrice,
  shapeOf,
  ZERO,
  type Order,
  type Terms,
} from './order'

export type Traded = { volume: NumberValue; cost: NumberValue }

export const averagePrice = ({ volume, cost }: Traded, pair: Pair) => roundPrice(cost.divide(volume), pair)

const DEPTH = 200
const LOT = '0.00000001'
const PARTS = 3

const costOf = (volume: NumberValue, price: number | string) =>
  volume.multiply(price).withDecimals(LOT_DECIMALS, true)

/** Trades against the waiting orders, the best price first, until the amount is reached or none is left. */
export function takeLevels(levels: Level[], amount: NumberValue, isInQuote: boolean): Traded {
  let volume = ZERO
  let cost = ZERO
  for (const level of levels) {
    const left = isInQuote ? amount.subtract(cost).divide(level.price, LOT_DECIMALS) : amount.subtract(volume)
    const isLast = left.lte(level.amount)
    const taken = isLast ? left : new NumberValue(level.amount)
    if (taken.lte(0)) break
    volume = volume.add(taken)
    // Who orders for a sum pays that sum.
    cost = isLast && isInQuote ? amount : cost.add(costOf(taken, level.price))
  }
  return { volume, cost }
}

/** Others come to a waiting order one after the other, and see no more of an iceberg than it shows. */
function partOf({ volume, displayVolume }: Terms): NumberValue {
  if (displayVolume) return new NumberValue(displayVolume)
  const part = new NumberValue(volume).divide(PARTS, LOT_DECIMALS)
  return part.multiply(PARTS).lt(volume) ? part.add(LOT) : part
}

/** Whether others come to an order before they come to the next: at a better price, or at the same one for longer. */
function isAhead({ status, terms, isTriggered, openTime }: Order, next: Order): boolean {
  const { pair, side } = next.terms
  const isWaiting = status === 'open' && (isTriggered || !shapeOf(terms.type).trigger)
  if (!isWaiting || terms.pair !== pair || terms.side !== side) return false
  const gap = (Number(limitOf(terms)) - Number(limitOf(next.terms))) * (side === 'buy' ? 1 : -1)
  return gap > 0 || (gap === 0 && openTime < next.openTime)
}

/**
 * What the market gives an order at a moment, nothing when its price isn't reached. Others come to an order that
 * already waits, so it gets its own price; a new one takes theirs.
 */
export function match(desk: Desk, order: Order, time: number, isWaiting: boolean): Traded {
  const { pair, side, isInQuote, volume, leverage } = order.terms
  const isBuy = side === 'buy'
  const limit = limitOf(order.terms)
  const isInReach = (price: number) =>
    limit === undefined || (isBuy ? price <= Number(limit) : price >= Number(limit))
  const best = desk.market.prices.best(pair, time)
  const last = desk.market.trades.last(pair, time).price
  // Nobody trades past an order that waits at a better price.
  const isPassed = isWaiting && last !== Number(limit) && isInReach(last)
  const isFirst = !isWaiting || !desk.orders.some(other => isAhead(other, order))
  if (!isFirst || (!isPassed && !isInReach(isBuy ? best.ask : best.bid))) return { volume: ZERO, cost: ZERO }

  const book = desk.market.orderBook(pair, time, DEPTH)
  const others = isBuy ? book.asks : book.bids
  const levels = isPassed ? others : others.filter(level => isInReach(level.price))
  const left = isInQuote ? new NumberValue(volume).subtract(order.cost) : remainingOf(order, ZERO)
  const part = partOf(order.terms)
  const amount = isWaiting && part.lt(left) ? part : left
  const taken = takeLevels(levels, amount, isInQuote)
  // What this costs has been held back for it.
  if (isWaiting && limit) return { ...taken, cost: costOf(taken.volume, limit) }
  const funds = availableOf(desk, pair.quote.code, order)
  // The price may have risen since the order was checked; nobody spends more than they have.
  return isBuy && !leverage && taken.cost.gt(funds) ? takeLevels(levels, funds, true) : taken
}
