import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  map,
  startWith,
  Subject,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { PairTicker } from '@veltra/api/operations/marketRecords'
import type { getPairTickers } from '@veltra/api/operations/markets'
import { dropEmpty } from '@veltra/api/readLists'
import { recordError } from '@veltra/app-shared/recordError'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { START_REQUESTS } from '../marketRequests'
import type { Ticker, TickerMap } from './Ticker'
import { getNaiveSymbolFromParts, getSymbolFromParts, toFeedSymbol, type TickerList } from './tickerList'
import { TickerSubscriptions, type Feed } from './TickerSubscriptions'
import {
  transformRestFuturesTicker,
  transformRestTicker,
  transformWsFuturesTicker,
  transformWsV2Ticker,
  type RestFuturesTicker,
  type WsFuturesTicker,
  type WsV2Ticker,
} from './transforms'

export interface TickersClient {
  getPairTickers: typeof getPairTickers
  getFuturesTickers(): Promise<readonly RestFuturesTicker[]>
}

interface Dependencies {
  frontendFeed: Feed
  futuresFeed: Feed
  client: TickersClient
  scheduler?: SchedulerLike
}

type TickerSubject = BehaviorSubject<Ticker | undefined>

const FETCH_GUARD_IN_MS = 60_000
const NETWORK_FAILURE = 'Network request failed'

const isNetworkFailure = (error: unknown) => error instanceof Error && error.message === NETWORK_FAILURE

/**
 * The app's one source of live prices. It holds them outside the store and tells each reader only of its own markets, so
 * that two hundred of them can move without a list drawing itself anew.
 */
export class TickersService {
  private cache: Record<string, Ticker> = {}
  /** When the tickers of all pairs were loaded last. The feed tells only of those that somebody follows. */
  private tickersPairsFetchTime?: number
  /** The markets of which the present connections have told since they were asked. What is loaded is older. */
  private readonly live = new Set<string>()
  private readonly subscriptions: TickerSubscriptions
  private readonly liveChanges = new Subject<void>()

  /** The latest ticker of each market that somebody has read. Codes of the exchange lead to the same stream. */
  readonly tickerSocketMap = new Map<string, TickerSubject>()

  constructor(private readonly dependencies: Dependencies) {
    const { frontendFeed, futuresFeed, scheduler } = dependencies
    this.subscriptions = new TickerSubscriptions(
      { frontend: frontendFeed, futures: futuresFeed },
      symbols => this.forget(symbols),
      symbol => this.live.has(symbol),
      scheduler,
    )
    frontendFeed.socket.subscribe(message => this.takeSpotMessage(message))
    futuresFeed.socket.subscribe(message => this.takeFuturesMessage(message))
  }

  /** Keeps the tickers of these markets live until the returned function is called. */
  subscribeTickers(tickerList: TickerList, { requiresIndex = false } = {}) {
    const markets = tickerList.map(entry => ({
      symbol: getSymbolFromParts(entry),
      type: entry.length === 1 ? ('futures' as const) : requiresIndex ? ('full' as const) : ('lite' as const),
    }))
    let isSubscribed = true
    this.subscriptions.change(markets.map(market => ({ ...market, change: 1 })))
    return () => {
      if (isSubscribed) this.subscriptions.change(markets.map(market => ({ ...market, change: -1 })))
      isSubscribed = false
    }
  }

  /** The last known ticker of a market. */
  getTicker(base: string, quote: string, instrument?: string): Ticker | undefined {
    return this.cache[getSymbolFromParts(instrument ? [instrument] : [base, quote])]
  }

  /** The known tickers of these markets, under the feed's symbols and also under those made of the caller's codes. */
  getTickers(tickerList: TickerList): TickerMap {
    const known = tickerList.flatMap(entry => {
      const ticker = this.cache[getSymbolFromParts(entry)]
      return ticker
        ? [getSymbolFromParts(entry), getNaiveSymbolFromParts(entry)].map(symbol => [symbol, ticker] as const)
        : []
    })
    return Object.fromEntries(known)
  }

  /** All known tickers by symbol. The object changes as prices move. */
  getAllTickers(): TickerMap {
    return this.cache
  }

  getCache(): TickerMap {
    return { ...this.cache }
  }

  getCacheByTickers(symbols: readonly string[]): TickerMap | undefined {
    const known = symbols.flatMap(symbol => {
      const ticker = this.cache[toFeedSymbol(symbol)]
      return ticker ? [[symbol, ticker] as const] : []
    })
    return known.length > 0 ? Object.fromEntries(known) : undefined
  }

  /** The latest tickers of these markets, now and whenever one of them changes. */
  getTickersObservableForSymbols(symbols: readonly string[]): Observable<readonly (Ticker | undefined)[]> {
    return combineLatest(symbols.map(symbol => this.createSubject(symbol)))
  }

  /** The stream of one market's latest ticker, made on first use. */
  createSubject(symbol: string): TickerSubject {
    const feedSymbol = toFeedSymbol(symbol)
    const subject = this.tickerSocketMap.get(feedSymbol) ?? new BehaviorSubject(this.cache[feedSymbol])
    this.tickerSocketMap.set(feedSymbol, subject).set(symbol, subject)
    return subject
  }

  /**
   * Whether a market's ticker is of now. One that was kept from an earlier connection can be hours old, as the feeds are
   * closed while nobody looks.
   */
  watchIsLive(symbol: string): Observable<boolean> {
    const feedSymbol = toFeedSymbol(symbol)
    return this.liveChanges.pipe(
      startWith(undefined),
      map(() => this.live.has(feedSymbol)),
      distinctUntilChanged(),
    )
  }

  get hasAllPairs() {
    return this.tickersPairsFetchTime !== undefined
  }

  /** Loads the tickers of all pairs, unless that was done within the last minute. */
  async fetchAndCacheTickersForPairs() {
    if (Date.now() - (this.tickersPairsFetchTime ?? 0) < FETCH_GUARD_IN_MS) return
    try {
      const { data } = await this.dependencies.client.getPairTickers(START_REQUESTS.tickers)
      const tickers = data.result?.data ?? {}
      // An exchange that is itself still starting names no pairs yet.
      if (Object.keys(tickers).length === 0) throw new Error('/markets/tickers returned no results')
      this.seed(tickers)
      this.tickersPairsFetchTime = Date.now()
    } catch (error) {
      if (!isNetworkFailure(error)) throw error
      recordError(error)
    }
  }

  /** Loads the tickers of all futures; false when that failed. */
  async fetchFuturesTickers() {
    try {
      for (const ticker of await this.dependencies.client.getFuturesTickers()) {
        const symbol = ticker.symbol.toUpperCase().trim()
        if (!this.live.has(symbol)) this.merge(symbol, transformRestFuturesTicker(ticker))
      }
      return true
    } catch (error) {
      if (!isNetworkFailure(error)) recordError(error)
      return false
    }
  }

  /** The token with which the feed sends index prices. */
  setEquityToken(token: string) {
    this.subscriptions.setToken(token)
  }

  private seed(tickers: Readonly<Record<string, PairTicker>>) {
    const seeded = Object.entries(tickers).flatMap(([key, ticker]) => {
      const [base, quote] = key.split('/')
      const symbol = base && quote && getSymbolFromParts([base, quote])
      return symbol && !this.live.has(symbol) ? [[symbol, transformRestTicker(ticker)] as const] : []
    })
    this.cache = { ...this.cache, ...Object.fromEntries(seeded) }
    for (const [symbol, ticker] of seeded) this.tickerSocketMap.get(symbol)?.next(ticker)
  }

  private takeSpotMessage({ channel, data }: FeedMessage) {
    if (channel !== 'ticker' || !Array.isArray(data)) return
    for (const ticker of data as (WsV2Ticker | null)[]) {
      if (ticker?.symbol) this.take(ticker.symbol, transformWsV2Ticker(ticker))
    }
  }

  private takeFuturesMessage(message: FeedMessage) {
    if (message.feed !== 'ticker' || message.event === 'unsubscribed' || !message.product_id) return
    const ticker = dropEmpty(message) as unknown as WsFuturesTicker
    this.take(ticker.product_id, transformWsFuturesTicker(ticker))
  }

  private take(symbol: string, change: Ticker) {
    this.merge(symbol, change)
    // The last word on a market that has just been left says nothing of later prices.
    if (this.live.has(symbol) || !this.subscriptions.isAsked(symbol)) return
    this.live.add(symbol)
    this.liveChanges.next()
  }

  private forget(symbols: readonly string[]) {
    for (const symbol of symbols) this.live.delete(symbol)
    this.liveChanges.next()
  }

  private merge(symbol: string, change: Ticker) {
    const ticker = { ...this.cache[symbol], ...change }
    this.cache[symbol] = ticker
    this.tickerSocketMap.get(symbol)?.next(ticker)
  }
}
