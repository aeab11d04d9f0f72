import type { Level } from '../../market/createOrderBook'
import { findPair, FeedRefusal, type Channel } from '../channel'

const MOST_LEVELS = 2000
/** Seconds between two updates. */
const PACE = 0.4

/** The levels that differ from those sent before; a quantity of 0 takes one away. */
function takeChanges(sent: Map<number, number>, levels: Level[]) {
  const changes: { price: number; qty: number }[] = []
  const gone = new Set(sent.keys())
  for (const { price, amount } of levels) {
    gone.delete(price)
    if (sent.get(price) === amount) continue
    sent.set(price, amount)
    changes.push({ price, qty: amount })
  }
  for (const price of gone) {
    sent.delete(price)
    changes.push({ price, qty: 0 })
  }
  return changes
}

export const bookChannel: Channel = {
  name: 'book',
  follow(exchange, symbol, { depth = 10 }) {
    const pair = findPair(exchange, symbol)
    if (!Number.isInteger(depth) || Number(depth) < 1 || Number(depth) > MOST_LEVELS) {
      throw new FeedRefusal('Invalid depth')
    }
    const asks = new Map<number, number>()
    const bids = new Map<number, number>()
    let sentAt = 0

    const takeNews = () => {
      sentAt = exchange.seconds()
      const book = exchange.market.orderBook(pair, sentAt, Number(depth))
      return [{ symbol, asks: takeChanges(asks, book.asks), bids: takeChanges(bids, book.bids) }]
    }
    return {
      snapshot: takeNews,
      update: () => (exchange.seconds() - sentAt < PACE ? [] : takeNews()),
    }
  },
}
