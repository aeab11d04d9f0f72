import { NumberValue } from '@veltra/framework/NumberValue'
import type { OrderBook } from '../market/createOrderBook'
import { limitOf, remainingOf, waitsForTrigger, type Order } from './order'

/**
 * A book as everybody sees it: with what the accounts' own orders show. Only the others trade with these, so matching
 * takes the book without them.
 */
export function withOrders({ asks, bids }: OrderBook, orders: readonly Order[], depth: number): OrderBook {
  for (const order of orders) {
    const { side, displayVolume } = order.terms
    const limit = limitOf(order.terms)
    if (!limit || waitsForTrigger(order)) continue
    const price = Number(limit)
    const [own, others] = side === 'buy' ? [bids, asks] : [asks, bids]
    // What reaches the other side is about to trade.
    if (others.some(level => (side === 'buy' ? level.price <= price : level.price >= price))) continue
    const left = remainingOf(order, new NumberValue(limit))
    const shown = displayVolume && left.gt(displayVolume) ? new NumberValue(displayVolume) : left
    const level = own.find(it => it.price === price)
    if (level) level.amount = shown.add(level.amount).toNumber()
    else own.push({ price, amount: shown.toNumber() })
  }
  return {
    asks: asks.toSorted((one, other) => one.price - other.price).slice(0, depth),
    bids: bids.toSorted((one, other) => other.price - one.price).slice(0, depth),
  }
}
