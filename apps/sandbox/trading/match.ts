import { NumberValue } from '@veltra/framework/NumberValue'
import type { Level } from '../market/createOrderBook'
import type { Pair } from '../market/pairs'
import { availableOf, type Desk } from './desk'
import {
  isInReach,
  isOpen,
  limitOf,
  LOT_DECIMALS,
  remainingOf,
  roundPrice,
  waitsForTrigger,
  ZERO,
  type Order,
} from './order'

export type Traded = { volume: NumberValue; cost: NumberValue }

export const averagePrice = ({ volume, cost }: Traded, pair: Pair) => roundPrice(cost.divide(volume), pair)

const DEPTH = 200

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
    cost = isLast && isInQuote ? amount : cost.add(taken.multiply(level.price))
  }
  return { volume, cost }
}

/** What a new order takes of the orders that wait. */
export function takeOffers(desk: Desk, order: Order, time: number): Traded {
  const { terms } = order
  const { pair, side, isInQuote, volume, leverage } = terms
  const { asks, bids } = desk.market.orderBook(pair, time, DEPTH)
  const levels = (side === 'buy' ? asks : bids).filter(({ price }) => isInReach(terms, price))
  const taken = takeLevels(levels, new NumberValue(volume), isInQuote)
  if (side === 'sell' || leverage) return taken
  // The price may have risen since the order was checked; nobody spends more than they have.
  const funds = availableOf(desk, pair.quote.code, order)
  return taken.cost.gt(funds) ? takeLevels(levels, funds, true) : taken
}

/** Rounded up, so that no fourth part is left. */
const thirdOf = (volume: NumberValue) => volume.add('0.00000002').divide(3, LOT_DECIMALS)

/** Whether others come to an order before they come to the next: at a better price, or at the same one for longer. */
function isAhead(order: Order, next: Order): boolean {
  const { pair, side } = next.terms
  const { terms, openTime } = order
  if (!isOpen(order) || waitsForTrigger(order) || terms.pair !== pair || terms.side !== side) return false
  const gap = (Number(limitOf(terms)) - Number(limitOf(next.terms))) * (side === 'buy' ? 1 : -1)
  return gap > 0 || (gap === 0 && openTime < next.openTime)
}

/**
 * What others take of an order that waits, at its own price: one part after the other, and no more of an iceberg than it
 * shows. They come once the market has reached it, or has traded beyond it.
 */
export function giveToOthers({ market, orders }: Desk, order: Order, time: number): Traded {
  const { terms, executed } = order
  const { pair, side, displayVolume } = terms
  const limit = limitOf(terms) ?? '0'
  const { bid, ask } = market.prices.best(pair, time)
  const last = market.trades.last(pair, time).price
  const isReached =
    isInReach(terms, side === 'buy' ? ask : bid) || (isInReach(terms, last) && last !== Number(limit))
  if (!isReached || orders.some(other => isAhead(other, order))) return { volume: ZERO, cost: ZERO }
  const left = remainingOf(order, new NumberValue(limit))
  const part = displayVolume ? new NumberValue(displayVolume) : thirdOf(executed.add(left))
  const volume = part.lt(left) ? part : left
  return { volume, cost: volume.multiply(limit) }
}
