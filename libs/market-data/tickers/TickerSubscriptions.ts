import { partition } from 'es-toolkit/array'
import { asyncScheduler, filter, type Observable, type SchedulerLike } from 'rxjs'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { addSubscribeBreadcrumb } from '@veltra/web-socket/reporting'
import type { WebSocketVersion } from '@veltra/web-socket/WebSocketVersion'
import { whenToAskAgain } from '@veltra/web-socket/whenToAskAgain'
import {
  calcNextSubscriptionState,
  calcSubscriptionMoves,
  createSubscriptionState,
  getWireForms,
  type SubscriptionClass,
  type SubscriptionEvent,
  type WireForms,
} from './subscriptions'

/** What is used of a websocket service. */
export interface Feed {
  readonly version: WebSocketVersion
  readonly socket: Observable<FeedMessage>
  readonly socketSubject: Observable<unknown>
  send(message: object): void
}

type Method = 'subscribe' | 'unsubscribe'

const COLLECTING_TIME_IN_MS = 50
const SYMBOLS_PER_MESSAGE = 50
const FORMS: readonly SubscriptionClass[] = ['lite', 'full', 'futures']

/**
 * Keeps the feeds' ticker subscriptions in step with what the screens read, however they mount, scroll and leave: changes
 * are collected for a moment, and each market is subscribed once.
 */
export class TickerSubscriptions {
  private state = createSubscriptionState()
  /** What the current sockets have been asked for. */
  private wire: WireForms = new Map()
  private events: SubscriptionEvent[] = []
  private token?: string

  constructor(
    private readonly feeds: { frontend: Feed; futures: Feed },
    /** Called with the markets of which the feed tells nothing any more, or will tell anew. */
    private readonly onSilence: (symbols: readonly string[]) => void,
    /** Whether the feed tells of a market since it was asked. */
    private readonly isLive: (symbol: string) => boolean,
    private readonly scheduler: SchedulerLike = asyncScheduler,
  ) {
    const forms = { frontend: ['lite', 'full'], futures: ['futures'] } as const
    for (const name of ['frontend', 'futures'] as const) {
      feeds[name].socketSubject.subscribe(connection => this.follow(connection, forms[name]))
      whenToAskAgain(feeds[name], scheduler).subscribe(() => this.askAgain(forms[name]))
    }
    feeds.frontend.socket
      .pipe(filter(({ error }) => error === 'Invalid ticker auth token'))
      .subscribe(() => this.setToken(undefined))
  }

  change(events: readonly SubscriptionEvent[]) {
    if (this.events.length === 0 && events.length > 0) {
      this.scheduler.schedule(() => this.applyEvents(), COLLECTING_TIME_IN_MS)
    }
    this.events.push(...events)
  }

  /** The token for index prices. Without one, prices move but have no index. */
  setToken(token?: string) {
    this.token = token
    this.synchronise()
  }

  /** Whether the feed is to tell of a market. */
  isAsked(symbol: string) {
    return this.wire.has(symbol)
  }

  private applyEvents() {
    this.state = calcNextSubscriptionState(this.state, this.events)
    this.events = []
    this.synchronise()
  }

  private follow(connection: unknown, forms: readonly SubscriptionClass[]) {
    const [lost, kept] = partition([...this.wire], ([, form]) => forms.includes(form))
    if (connection === null) return this.onSilence(lost.map(([symbol]) => symbol))
    // A new socket knows of no subscription.
    this.wire = new Map(kept)
    this.synchronise()
  }

  private askAgain(forms: readonly SubscriptionClass[]) {
    const silent = [...this.wire].filter(([symbol]) => !this.isLive(symbol))
    for (const form of forms) {
      const symbols = silent.filter(([, its]) => its === form).map(([symbol]) => symbol)
      this.send('subscribe', form, symbols)
    }
  }

  private synchronise() {
    const next = getWireForms(this.state, !!this.token)
    const moves = calcSubscriptionMoves(this.wire, next)
    this.wire = next
    for (const method of ['unsubscribe', 'subscribe'] as const) {
      for (const form of FORMS) this.send(method, form, moves[method][form])
    }
  }

  private send(method: Method, form: SubscriptionClass, symbols: readonly string[]) {
    if (symbols.length > 0) this.onSilence(symbols)
    for (let first = 0; first < symbols.length; first += SYMBOLS_PER_MESSAGE) {
      const pairNames = symbols.slice(first, first + SYMBOLS_PER_MESSAGE)
      const feed = form === 'futures' ? this.feeds.futures : this.feeds.frontend
      addSubscribeBreadcrumb(feed.version, 'tickers', { pairNames, channelName: 'tickers', method })
      feed.send(this.toMessage(method, form, pairNames))
    }
  }

  private toMessage(method: Method, form: SubscriptionClass, symbols: readonly string[]) {
    if (form === 'futures') return { event: method, feed: 'ticker', product_ids: symbols }
    const params = { channel: 'ticker', snapshot: true, symbol: symbols }
    if (form === 'lite') return { method, params: { ...params, event_trigger: 'trades' } }
    return { method, params: method === 'subscribe' ? { ...params, token: this.token } : params }
  }
}
