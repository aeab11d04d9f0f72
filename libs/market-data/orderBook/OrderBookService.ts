import { asyncScheduler, Subscription, timer, type SchedulerLike } from 'rxjs'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { addSubscribeBreadcrumb } from '@veltra/web-socket/reporting'
import { whenToAskAgain } from '@veltra/web-socket/whenToAskAgain'
import type { Feed } from '../tickers/TickerSubscriptions'
import {
  getSubscriptionParams,
  getTypeSymbolByParams,
  readFuturesNews,
  readSpotNews,
  type BookMarket,
  type BookNews,
  type MarketType,
} from './messages'
import { OrderBook } from './OrderBook'

/** Gets the book itself, the same one each time. */
export type BookListener = (book: OrderBook) => void

export interface BookOptions {
  /** Levels a side. */
  depth?: number
}

/** A market with at least one listener. */
interface WatchedMarket {
  readonly type: MarketType
  readonly symbol: string
  readonly book: OrderBook
  listeners: readonly BookListener[]
  /** The depths asked for since the last request to the feed. */
  wishes: number[]
  /** That of the subscription; absent while there is none. */
  depth?: number
  hasChangedDepth: boolean
  /** The book has changed since the listeners heard of it. */
  hasNews: boolean
  /** Requests that are still to be sent. */
  readonly pending: Subscription
}

interface Dependencies {
  frontendFeed: Feed
  futuresFeed: Feed
  /** Listeners of a feed hear of changes at most this often. */
  pauseInMs: number
  scheduler?: SchedulerLike
}

const DEFAULT_DEPTH = 500
const COLLECTING_TIME_IN_MS = 250

/** Futures come whole. */
const getDepth = (type: MarketType, { depth = DEFAULT_DEPTH }: BookOptions = {}) =>
  type === 'FUTURES' ? Infinity : depth

/**
 * The live order books of the markets that somebody watches. Each market has one book and one subscription, however many
 * watch it.
 */
export class OrderBookService {
  private readonly markets = new Map<string, WatchedMarket>()
  private readonly feeds: Readonly<Record<MarketType, Feed>>
  private readonly pauses = { SPOT: Subscription.EMPTY, FUTURES: Subscription.EMPTY }
  private readonly pauseInMs: number
  private readonly scheduler: SchedulerLike

  constructor({ frontendFeed, futuresFeed, pauseInMs, scheduler = asyncScheduler }: Dependencies) {
    this.feeds = { SPOT: frontendFeed, FUTURES: futuresFeed }
    this.pauseInMs = pauseInMs
    this.scheduler = scheduler
    this.follow('SPOT', readSpotNews)
    this.follow('FUTURES', readFuturesNews)
  }

  /** Calls the listener with the market's book, at once and as it changes, until the returned function is called. */
  subscribeBook(params: BookMarket, options: BookOptions | undefined, listener: BookListener) {
    const { type, symbol } = getTypeSymbolByParams(params)
    const depth = getDepth(type, options)
    const market = this.markets.get(symbol) ?? this.watch(type, symbol, depth)
    market.listeners = [...market.listeners, listener]
    this.wish(market, depth)
    this.tellListeners(market)

    let isListening = true
    return () => {
      if (isListening) this.leave(market, listener, depth)
      isListening = false
    }
  }

  /** The book of a market that somebody watches. */
  getOrderBook(params: BookMarket): OrderBook | undefined {
    return this.markets.get(getTypeSymbolByParams(params).symbol)?.book
  }

  private watch(type: MarketType, symbol: string, depth: number) {
    const market: WatchedMarket = {
      type,
      symbol,
      book: new OrderBook(depth),
      listeners: [],
      wishes: [],
      hasChangedDepth: false,
      hasNews: false,
      pending: new Subscription(),
    }
    this.markets.set(symbol, market)
    return market
  }

  private leave(market: WatchedMarket, listener: BookListener, depth: number) {
    const left = market.listeners.indexOf(listener)
    market.listeners = market.listeners.filter((_listener, index) => index !== left)
    if (market.listeners.length > 0) return
    market.pending.unsubscribe()
    this.markets.delete(market.symbol)
    this.sendUnsubscribe(market, depth)
  }

  /** Screens mount several listeners at once: their wishes make one request. */
  private wish(market: WatchedMarket, depth: number) {
    // Each change of the depth costs a new snapshot, so there is only one.
    if (market.hasChangedDepth) return
    if (market.wishes.push(depth) > 1) return
    market.pending.add(timer(COLLECTING_TIME_IN_MS, this.scheduler).subscribe(() => this.grantWishes(market)))
  }

  private grantWishes(market: WatchedMarket) {
    const { depth: current } = market
    const depths = current === undefined ? market.wishes : [...market.wishes, current]
    const depth = depths.length > 1 ? Math.max(DEFAULT_DEPTH, ...depths) : depths[0]!
    market.wishes = []
    if (depth === current) return
    if (current !== undefined) {
      this.sendUnsubscribe(market, current)
      market.hasChangedDepth = true
    }
    market.pending.add(timer(0, this.scheduler).subscribe(() => this.sendSubscribe(market, depth)))
  }

  private sendSubscribe(market: WatchedMarket, depth: number) {
    market.depth = market.book.depth = depth
    this.send('subscribe', market, depth)
  }

  private sendUnsubscribe(market: WatchedMarket, depth: number) {
    market.depth = undefined
    this.send('unsubscribe', market, depth)
  }

  private send(method: 'subscribe' | 'unsubscribe', { type, symbol }: WatchedMarket, depth: number) {
    const message = getSubscriptionParams(method, type, symbol, depth)
    addSubscribeBreadcrumb(this.feeds[type].version, 'order book', message)
    this.feeds[type].send(message)
  }

  private follow(type: MarketType, readNews: (message: FeedMessage) => BookNews | undefined) {
    const { socket, socketSubject } = this.feeds[type]
    socket.subscribe(message => {
      const news = readNews(message)
      if (news) this.take(news)
    })
    whenToAskAgain(this.feeds[type], this.scheduler).subscribe(() => {
      for (const market of this.markets.values()) {
        const isRefused = market.type === type && !market.book.isInitialized
        if (isRefused && market.depth !== undefined) this.sendSubscribe(market, market.depth)
      }
    })
    socketSubject.subscribe(connection => {
      for (const market of this.markets.values()) {
        if (market.type !== type) continue
        // Screens may go on showing the old book, but no order is checked against it.
        market.book.isInitialized = false
        // A new socket knows of no subscription.
        if (connection !== null && market.depth !== undefined) this.sendSubscribe(market, market.depth)
      }
    })
  }

  private take({ symbol, isSnapshot, asks, bids }: BookNews) {
    const market = this.markets.get(symbol)
    if (!market || (!isSnapshot && !market.book.isInitialized)) return
    const { book } = market
    if (isSnapshot) book.clearAll()
    for (const { price, qty } of asks) {
      if (qty === 0) book.deleteAsk(price)
      else book.updateAsk(price, qty)
    }
    for (const { price, qty } of bids) {
      if (qty === 0) book.deleteBid(price)
      else book.updateBid(price, qty)
    }
    book.trim()
    const isFirst = !book.isInitialized
    book.markInitialized()
    this.notify(market, isFirst)
  }

  /** The screen waits for the first snapshot of a book. All else is told of at a pace at which it can be read. */
  private notify(market: WatchedMarket, isFirst: boolean) {
    const { type } = market
    market.hasNews = true
    if (!isFirst && !this.pauses[type].closed) return
    this.pause(type, isFirst ? 0 : this.pauseInMs)
    this.tellNews(market)
  }

  /** Its end brings what came meanwhile: a quiet market would show an old book until its next change. */
  private pause(type: MarketType, milliseconds: number) {
    this.pauses[type].unsubscribe()
    this.pauses[type] = timer(milliseconds, this.scheduler).subscribe(() => {
      const late = [...this.markets.values()].filter(market => market.type === type && market.hasNews)
      if (late.length === 0) return
      this.pause(type, this.pauseInMs)
      for (const market of late) this.tellNews(market)
    })
  }

  private tellNews(market: WatchedMarket) {
    market.hasNews = false
    this.tellListeners(market)
    this.mendCrossedBook(market)
  }

  private tellListeners({ listeners, book }: WatchedMarket) {
    for (const listener of listeners) listener(book)
  }

  /** Nobody sells below what others pay: such a book has missed a change, and only a new snapshot makes up for it. */
  private mendCrossedBook(market: WatchedMarket) {
    const { book, depth } = market
    const [bid, ask] = [book.getBestBid(), book.getBestAsk()]
    if (!bid || !ask || bid < ask || depth === undefined) return
    this.sendUnsubscribe(market, depth)
    this.sendSubscribe(market, depth)
  }
}
