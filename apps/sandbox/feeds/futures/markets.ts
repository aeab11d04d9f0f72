/*
 * Turns the state of one futures contract into messages for its subscribers. Each feed is called
 * twice: first with exchange and contract to open it, then without arguments whenever news is
 * wanted. The ticker remembers nothing and speaks at every ask, while book and trades keep what
 * they sent in their closure and afterwards give only differences. Prices of trades come from the
 * pair's own market, moved by the contract's premium.
 */
import type { Exchange } from '../../createExchange'
import { bookOf } from '../../futures/book'
import type { Contract } from '../../market/createFutures'
import type { Level } from '../../market/createOrderBook'
import type { Trade } from '../../market/createTrades'
import { withOrders } from '../../trading/withOrders'
import { takeChanges } from '../takeChanges'

/** Makes the feed of one contract, which gives its news each time it is asked. */
export type MarketFeed = (exchange: Exchange, contract: Contract) => () => object[]

const BOOK_DEPTH = 100
const SNAPSHOT_TRADES = 50
/** More than any market trades between two looks. */
const LATEST_TRADES = 10

const tickerFeed: MarketFeed = (exchange, contract) => () => {
  const { symbol, maturity } = contract
  const ticker = exchange.market.futures.ticker(contract, exchange.seconds())
  const message = {
    feed: 'ticker',
    product_id: symbol,
    time: exchange.now(),
    bid: ticker.bid,
    ask: ticker.ask,
    last: ticker.last,
    markPrice: ticker.mark,
    index: ticker.index,
    change: ticker.change,
    volume: ticker.volume,
    volumeQuote: ticker.volumeQuote,
    openInterest: ticker.openInterest,
    post_only: false,
    maturityTime: (maturity ?? 0) * 1000,
  }
  // A contract with a maturity pays no funding here, so its message ends without those fields.
  if (maturity) return [message]
  const funding = {
    funding_rate: ticker.funding * ticker.mark,
    funding_rate_prediction: ticker.fundingPrediction * ticker.mark,
    relative_funding_rate: ticker.funding,
    relative_funding_rate_prediction: ticker.fundingPrediction,
    next_funding_rate_time: ticker.nextFunding * 1000,
  }
  return [{ ...message, ...funding }]
}

/**
 * The two maps stand for the book as the subscriber knows it. They belong to one subscription;
 * sharing them would hide changes from the others.
 */
const bookFeed: MarketFeed = ({ market, seconds, accounts, futuresOf }, contract) => {
  const { symbol } = contract
  const asks = new Map<number, number>()
  const bids = new Map<number, number>()
  return () => {
    // No asks sent yet means a snapshot. The name is settled before takeNews runs, because sending
    // fills the maps.
    const feed = asks.size === 0 ? 'book_ui_full_1_snapshot' : 'book_ui_full_1'
    // Waiting orders of all accounts are gathered, not just the subscriber's, and narrowed to this
    // contract.
    const orders = accounts
      .flatMap(account => futuresOf(account).waiting())
      .filter(order => order.contract.symbol === symbol)
    const book = withOrders(bookOf(market, contract, seconds(), BOOK_DEPTH), orders, BOOK_DEPTH)
    const takeNews = (sent: Map<number, number>, levels: Level[]) =>
      takeChanges(sent, levels).map(({ price, qty }) => [price, qty])
    return [{ feed, product_id: symbol, asks: takeNews(asks, book.asks), bids: takeNews(bids, book.bids) }]
  }
}

const tradeFeed: MarketFeed = (exchange, contract) => {
  const { market } = exchange
  const { symbol, pair } = contract
  let sentTrade: number | undefined

  // Futures trade when their pair does, at a price of their own.
  const toRecord = ({ id, time, price, amount, side }: Trade) => ({
    uid: `${symbol}-${id}`,
    side,
    price: market.prices.round(pair, price + market.futures.premium(contract, time)),
    qty: amount,
    time: Math.round(time * 1000),
  })

  return () => {
    // The first ask looks back 50 trades, later ones 10.
    const count = sentTrade === undefined ? SNAPSHOT_TRADES : LATEST_TRADES
    const news = market.trades
      .recent(pair, exchange.seconds(), count)
      .filter(({ id }) => sentTrade === undefined || id > sentTrade)
    // Must be read before the next line, which gives sentTrade a value.
    const isSnapshot = sentTrade === undefined
    // The last of the list is taken as the newest; without news the earlier id stays.
    sentTrade = news.at(-1)?.id ?? sentTrade
    // The snapshot is one message with the order of the trades turned round; later trades go out
    // one message each, in the order they came.
    return isSnapshot
      ? [{ feed: 'trade_snapshot', product_id: symbol, trades: news.map(toRecord).reverse() }]
      : news.map(trade => ({ feed: 'trade', product_id: symbol, ...toRecord(trade) }))
  }
}

export const MARKET_FEEDS: Readonly<Record<string, MarketFeed>> = {
  ticker: tickerFeed,
  book_ui_full_1: bookFeed,
  trade: tradeFeed,
}
