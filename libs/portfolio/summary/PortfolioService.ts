/*
 * Opens and closes two channels of the feed as their conditions come and go, and keeps the last
 * value of each for observers. A token is represented in user$ by a fresh object, so the pipelines
 * notice a new token by identity alone. For the summary, that object gets through only while there
 * is a socket, the flag is set and somebody observes; otherwise the channel closes. Messages flow
 * from the feed through the transform into summary$ and detail$. The end of a session closes what
 * is open and empties everything that belonged to the user.
 */
import {
  asyncScheduler,
  BehaviorSubject,
  combineLatest,
  defer,
  distinctUntilChanged,
  filter,
  finalize,
  map,
  throttleTime,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import type { getPortfolioDetail, getPortfolioSummary } from '@veltra/api/operations/portfolio'
import type { PortfolioSummary } from '@veltra/api/operations/tradingRecords'
import { sessionChange$ } from '@veltra/framework/session'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { addSubscribeBreadcrumb } from '@veltra/web-socket/reporting'
import type { WebSocketVersion } from '@veltra/web-socket/WebSocketVersion'
import { createCachedRead } from './createCachedRead'
import { transformPortfolioSummary, type PortfolioValues } from './summary'

type Channel = 'portfolio_summary' | 'portfolio_detail'
type Method = 'subscribe' | 'unsubscribe'

export interface PortfolioFeed {
  version: WebSocketVersion
  socket: Observable<FeedMessage>
  socketSubject: Observable<object | null>
  send(message: object): void
}

interface Dependencies {
  feed: PortfolioFeed
  /** Whether the exchange reckons the portfolio, instead of the app. */
  isEnabled$: Observable<boolean>
  client: { getPortfolioSummary: typeof getPortfolioSummary; getPortfolioDetail: typeof getPortfolioDetail }
  scheduler?: SchedulerLike
}

/**
 * Applies to the summary channel only; the detail channel follows its conditions without delay.
 */
const SHORTEST_CHANGE_MS = 250

/**
 * Gives an empty list for another channel or for data that is no array, so callers can loop or
 * destructure without a check. Item is the caller's word: the elements themselves aren't checked.
 */
const recordsOf = <Item>({ channel, data }: FeedMessage, name: Channel): readonly Item[] =>
  channel === name && Array.isArray(data) ? data : []

/** The exchange's own figures of the user's portfolio: live from the feed, and from one read until that delivers. */
export class PortfolioService {
  private webSocketToken?: string
  private currency?: string
  /** With whose token the channels are open: nobody's until the user's is there. */
  private readonly user$ = new BehaviorSubject<object | undefined>(undefined)
  /**
   * Decides whether an unsubscribe is due: a channel is in here from its subscribe message until
   * its unsubscribe message.
   */
  private readonly openChannels = new Set<Channel>()
  private observers = 0
  private readonly isPortfolioSummarySubscribed = new BehaviorSubject(false)
  private readonly summary$ = new BehaviorSubject<PortfolioValues | undefined>(undefined)
  private readonly detail$ = new BehaviorSubject<unknown>(undefined)
  private readonly summaryRead
  private readonly detailRead

  /** Tells a new observer the last summary at once. The channel is subscribed while somebody observes. */
  readonly portfolioSummarySocket = defer(() => {
    // defer runs this for each subscription, and finalize takes it back when that one ends, so the
    // count follows the subscriptions.
    this.countObservers(1)
    return this.summary$
  }).pipe(
    filter(summary => summary !== undefined),
    finalize(() => this.countObservers(-1)),
  )
  /**
   * Observing this opens no channel: subscribePortfolioDetail does that.
   */
  readonly portfolioDetailSocket = this.detail$.pipe(filter(detail => detail !== undefined))

  constructor(private readonly dependencies: Dependencies) {
    const { feed, isEnabled$, client, scheduler = asyncScheduler } = dependencies
    // The currency is looked up when an answer is transformed, not when the service is built.
    this.summaryRead = createCachedRead(
      '/portfolio/summary',
      async () => (await client.getPortfolioSummary({})).data,
      summary => transformPortfolioSummary(summary, this.currency),
    )
    this.detailRead = createCachedRead(
      '/portfolio/detail',
      async () => (await client.getPortfolioDetail({})).data,
      detail => detail,
    )
    // Without a user, messages are dropped, so that a late one can't refill the values that
    // letGoOfUser has just emptied.
    feed.socket.pipe(filter(() => this.user$.value !== undefined)).subscribe(message => {
      for (const summary of recordsOf<PortfolioSummary>(message, 'portfolio_summary')) {
        this.summary$.next(transformPortfolioSummary(summary, this.currency))
      }
      // Of several details in one message only the first counts, whereas each summary is passed on
      // in turn.
      const [detail] = recordsOf(message, 'portfolio_detail')
      if (detail !== undefined) this.detail$.next(detail)
    })
    // The second distinctUntilChanged compares with what the throttle last let through. If a user
    // passes at 0 ms, the observers leave at 100 ms and one returns at 200 ms, the trailing value
    // at 250 ms is the same user and the channel just stays open.
    combineLatest([this.user$, feed.socketSubject, isEnabled$, this.isPortfolioSummarySubscribed])
      .pipe(
        map(([user, ...conditions]) => (conditions.every(Boolean) ? user : undefined)),
        distinctUntilChanged(),
        // The last change of a quick series counts too, or a screen that follows another would stay without data.
        throttleTime(SHORTEST_CHANGE_MS, scheduler, { leading: true, trailing: true }),
        distinctUntilChanged(),
      )
      .subscribe(user => (user ? this.open('portfolio_summary') : this.close('portfolio_summary')))
    sessionChange$.subscribe(() => this.letGoOfUser())
  }

  /** No record says in which currency it is: that of the account. */
  setCurrency(currency: string) {
    // The summary already held keeps the currency it was transformed with until the next record
    // arrives.
    this.currency = currency
  }

  /** The exchange may have ended what an old token opened, so a new one opens it again. */
  setToken(token: string) {
    if (token === this.webSocketToken) return
    this.webSocketToken = token
    // The token has to be set before this, because opening a channel reads it. The empty object
    // differs from the one before, which is what makes open run again.
    this.user$.next({})
  }

  subscribePortfolioDetail() {
    const subscription = combineLatest([this.user$, this.dependencies.feed.socketSubject])
      .pipe(
        map(([user, socket]) => (socket ? user : undefined)),
        distinctUntilChanged(),
      )
      .subscribe(user => (user ? this.open('portfolio_detail') : this.close('portfolio_detail')))
    return () => {
      // Unsubscribing comes first, so that no later change of user or socket can open the channel
      // again after it was closed.
      subscription.unsubscribe()
      this.close('portfolio_detail')
    }
  }

  fetchAndCachePortfolioSummary = () => this.summaryRead.fetch()
  fetchAndCachePortfolioDetail = () => this.detailRead.fetch()
  getPortfolioSummaryCache = () => this.summaryRead.get()
  getPortfolioDetailCache = () => this.detailRead.get()

  private letGoOfUser() {
    // Has to precede the clearing of the token, which the unsubscribe messages carry. Waiting for
    // user$ to close the summary channel could take up to 250 ms, and by then the token would be
    // gone.
    for (const channel of this.openChannels) this.close(channel)
    this.webSocketToken = undefined
    this.currency = undefined
    this.user$.next(undefined)
    this.summary$.next(undefined)
    this.detail$.next(undefined)
  }

  private countObservers(change: number) {
    this.observers += change
    this.isPortfolioSummarySubscribed.next(this.observers > 0)
  }

  private open(channel: Channel) {
    // Does nothing for a channel that isn't open. After a new token it sends an unsubscribe ahead
    // of the subscribe, and both carry the new token.
    this.close(channel)
    this.openChannels.add(channel)
    this.sendMessage('subscribe', channel)
  }

  private close(channel: Channel) {
    // Set.delete is true only if the channel was there, so closing twice sends one message.
    if (this.openChannels.delete(channel)) this.sendMessage('unsubscribe', channel)
  }

  private sendMessage(method: Method, channel: Channel) {
    const { feed } = this.dependencies
    addSubscribeBreadcrumb(feed.version, channel, { channel, method })
    feed.send({ method, params: { channel, snapshot: true, token: this.webSocketToken } })
  }
}
