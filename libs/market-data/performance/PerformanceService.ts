import type { Observable } from 'rxjs'
import { getReply } from '@veltra/api/errorCodes/describeFailure'
import { startInvoking, stopInvoking } from '@veltra/app-shared/polling/startInvoking'
import type { AppStateValue } from '@veltra/platform/appState'
import type { TimePeriod } from '../markets/timePeriods'
import { keyOf, type MarketPeriod } from './market'

export interface PerformanceData {
  readonly period: TimePeriod
  /** The closing prices, oldest first. */
  readonly trendline: readonly number[]
  /** From the first price to the last, in percent. */
  readonly change: number | null
}

/** What is known of a market's performance, or that it could not be had. */
export interface PerformanceRecord {
  readonly data: PerformanceData | null
  readonly isLoading: boolean
  readonly hasError: boolean
}

type Listener = (record: PerformanceRecord) => void

interface Dependencies {
  loadTrendline: (market: MarketPeriod) => Promise<readonly number[]>
  appState$: Observable<AppStateValue>
}

const POLLING_TIME = 60_000
/** Younger prices are not asked for again. */
const CACHE_TIME = 50_000

const FAILURE: PerformanceRecord = { data: null, isLoading: false, hasError: true }

const getChange = (trendline: readonly number[]) => {
  const change = ((trendline.at(-1) ?? NaN) / (trendline[0] ?? NaN) - 1) * 100
  return Number.isFinite(change) ? change : null
}

/** A message may also hold the time that was asked for, which is a number with any digits. */
const isNotFound = (error: unknown) => getReply(error)?.status === 404 || /\b404\b/.test(String(error))

/**
 * The small charts of the market lists. All rows of a market and period share one request a minute, which rests while the
 * app is in the background.
 */
export class PerformanceService {
  private readonly cache = new Map<string, { record: PerformanceRecord; timestamp: number }>()
  private readonly fetching = new Map<string, Promise<void>>()
  private readonly listeners = new Map<string, readonly Listener[]>()
  private readonly pollers = new Map<string, MarketPeriod>()
  private isPaused = false

  constructor(private readonly dependencies: Dependencies) {
    dependencies.appState$.subscribe(state => (state === 'active' ? this.resume() : this.pause()))
  }

  /** Tells the listener of the market's performance, now and each minute, until the returned function is called. */
  subscribe(market: MarketPeriod, listener: Listener) {
    const key = keyOf(market)
    const removeListener = this.addListener(key, listener)
    if (!this.pollers.has(key)) {
      this.pollers.set(key, market)
      if (!this.isPaused) this.startPoller(key, market)
    }
    void this.fetchPair(market)
    return () => {
      removeListener()
      if (!this.listeners.has(key)) this.removePoller(key)
    }
  }

  /** Tells the listener once. */
  async forceFetchPair(market: MarketPeriod, listener: Listener) {
    const removeListener = this.addListener(keyOf(market), listener)
    await this.fetchPair(market)
    removeListener()
  }

  /** Tells all listeners of the market, from memory while that is fresh. It never fails. */
  async fetchPair(market: MarketPeriod) {
    const key = keyOf(market)
    const cached = this.cache.get(key)
    if (cached && Date.now() < cached.timestamp + CACHE_TIME) return this.tell(key, cached.record)
    const request = this.fetching.get(key) ?? this.request(key, market)
    this.fetching.set(key, request)
    return request
  }

  /** The last known performance, the same object each time. */
  getSubscriptionData(market: MarketPeriod): PerformanceRecord | undefined {
    return this.cache.get(keyOf(market))?.record
  }

  isCached(market: MarketPeriod) {
    return this.cache.has(keyOf(market))
  }

  private async request(key: string, market: MarketPeriod) {
    const record = await this.dependencies.loadTrendline(market).then(
      trendline => {
        const data = { period: market.period, trendline, change: getChange(trendline) }
        const loaded = { data, isLoading: false, hasError: false }
        this.cache.set(key, { record: loaded, timestamp: Date.now() })
        return loaded
      },
      (error: unknown) => {
        if (isNotFound(error)) this.removePoller(key)
        return FAILURE
      },
    )
    this.fetching.delete(key)
    this.tell(key, record)
  }

  private tell(key: string, record: PerformanceRecord) {
    this.listeners.get(key)?.forEach(listener => listener(record))
  }

  private addListener(key: string, listener: Listener) {
    // Each registration is a function of its own, so that a listener may be there twice.
    const registered: Listener = record => listener(record)
    this.listeners.set(key, [...(this.listeners.get(key) ?? []), registered])
    return () => {
      const others = this.listeners.get(key)?.filter(other => other !== registered) ?? []
      if (others.length > 0) this.listeners.set(key, others)
      else this.listeners.delete(key)
    }
  }

  private startPoller(key: string, market: MarketPeriod) {
    startInvoking(`performance ${key}`, () => this.fetchPair(market), POLLING_TIME)
  }

  private removePoller(key: string) {
    this.pollers.delete(key)
    stopInvoking(`performance ${key}`)
  }

  private pause() {
    this.isPaused = true
    for (const key of this.pollers.keys()) stopInvoking(`performance ${key}`)
  }

  private resume() {
    if (!this.isPaused) return
    this.isPaused = false
    for (const [key, market] of this.pollers) {
      void this.fetchPair(market)
      this.startPoller(key, market)
    }
  }
}
