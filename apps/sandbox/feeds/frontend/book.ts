import { withOrders } from '../../trading/withOrders'
import { findPair, FeedRefusal, type Channel } from '../channel'
import { takeChanges } from '../takeChanges'

const MOST_LEVELS = 2000
/** Seconds between two updates. */
const PACE = 0.4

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
      const orders = exchange.accounts
        .flatMap(account => exchange.tradingOf(account).openOrders())
        .filter(({ terms }) => terms.pair === pair)
      const book = withOrders(exchange.market.orderBook(pair, sentAt, Number(depth)), orders, Number(depth))
      return [{ symbol, asks: takeChanges(asks, book.asks), bids: takeChanges(bids, book.bids) }]
    }
    return {
      snapshot: takeNews,
      update: () => (exchange.seconds() - sentAt < PACE ? [] : takeNews()),
    }
  },
}
