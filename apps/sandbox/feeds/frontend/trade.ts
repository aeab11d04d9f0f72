/*
 * Tells a pair's trades by merging the recent and the published ones in order of time and leaving
 * out those already sent. Snapshot and update run the same closure and differ only in how far back
 * they look.
 */
import { findPair, type Channel } from '../channel'

const SNAPSHOT_TRADES = 50
/** More than any market trades between two beats. */
const LATEST_TRADES = 5

export const tradeChannel: Channel = {
  name: 'trade',
  follow(exchange, symbol) {
    const { trades } = exchange.market
    const pair = findPair(exchange, symbol)
    let sent = new Set<number>()

    const takeNews = (count: number) => {
      const latest = [...trades.recent(pair, exchange.seconds(), count), ...trades.published(pair)]
        .toSorted((one, other) => one.time - other.time)
        .slice(-count)
      const news = latest.filter(({ id }) => !sent.has(id))
      // Replaced rather than added to, so it holds at most count ids.
      sent = new Set(latest.map(({ id }) => id))
      return news.map(({ id, time, price, amount, side }) => ({
        symbol,
        side,
        price,
        qty: amount,
        ord_type: 'limit',
        trade_id: id,
        timestamp: new Date(time * 1000).toISOString(),
      }))
    }
    return { snapshot: () => takeNews(SNAPSHOT_TRADES), update: () => takeNews(LATEST_TRADES) }
  },
}
