/*
 * Tells the state of one pair's market, and tells it again only once a trade with another id is
 * the last one. Following checks the pair first and the token second, and either can end it. The
 * two closures it returns share sentTrade: snapshot stores the id, and update compares with it
 * before building anything.
 */
import { findPair, FeedRefusal, type Channel } from '../channel'

export const tickerChannel: Channel = {
  name: 'ticker',
  follow(exchange, symbol, { token }) {
    const { market, sessions } = exchange
    const pair = findPair(exchange, symbol)
    if (token !== undefined && !sessions.findByToken(token, 'marketData')) {
      throw new FeedRefusal('Invalid ticker auth token')
    }
    // NaN differs from every id, so an update asked for before the first snapshot gives a full
    // ticker.
    let sentTrade = NaN

    const snapshot = () => {
      const time = exchange.seconds()
      const { bid, ask, last, volume, average, low, high, change, changePercent } = market.ticker(pair, time)
      const book = market.orderBook(pair, time, 1)
      sentTrade = market.trades.last(pair, time).id
      return [
        {
          symbol,
          bid,
          bid_qty: book.bids[0]?.amount,
          ask,
          ask_qty: book.asks[0]?.amount,
          last,
          volume,
          vwap: average,
          low,
          high,
          change,
          change_pct: changePercent,
          // Only those who show a token learn the index.
          ...(token === undefined
            ? {}
            : { index: market.prices.round(pair, market.prices.middle(pair, time)) }),
        },
      ]
    }
    return {
      snapshot,
      update: () => (market.trades.last(pair, exchange.seconds()).id === sentTrade ? [] : snapshot()),
    }
  },
}
