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

const SHORTEST_CHANGE_MS = 250

const recordsOf = <Item>({ channel, data }: FeedMessage, name: Channel): readonly Item[] =>
  channel === name && Array.isArray(data) ? data : []

/** The exchange's own figures of the user's portfolio: live from the feed, and from one read until that delivers. */
export class PortfolioService {
  private webSocketToken?: string
  private observers = 0
  private readonly isPortfolioSummarySubscribed = new BehaviorSubject(false)
  private readonly summary$ = new BehaviorSubject<PortfolioValues | undefined>(undefined)
  private readonly detail$ = new BehaviorSubject<unknown>(undefined)
  private readonly summaryRead
  private readonly detailRead

  /** Tells a new observer the last summary at once. The channel is subscribed while somebody observes. */
  readonly portfolioSummarySocket = defer(() => {
    this.countObservers(1)
    return this.summary$
  }).pipe(
    filter(summary => summary !== undefined),
    finalize(() => this.countObservers(-1)),
  )
  readonly portfolioDetailSocket = this.detail$.pipe(filter(detail => detail !== undefined))

  constructor(private readonly dependencies: Dependencies) {
    const { feed, isEnabled$, client, scheduler = asyncScheduler } = dependencies
    this.summaryRead = createCachedRead(
      '/portfolio/summary',
      async () => (await client.getPortfolioSummary({})).data,
      transformPortfolioSummary,
    )
    this.detailRead = createCachedRead(
      '/portfolio/detail',
      async () => (await client.getPortfolioDetail({})).data,
      detail => detail,
    )
    feed.socket.subscribe(message => {
      for (const summary of recordsOf<PortfolioSummary>(message, 'portfolio_summary')) {
        this.summary$.next(transformPortfolioSummary(summary))
      }
      const [detail] = recordsOf(message, 'portfolio_detail')
      if (detail !== undefined) this.detail$.next(detail)
    })
    combineLatest([feed.socketSubject, isEnabled$, this.isPortfolioSummarySubscribed])
      .pipe(
        map(conditions => conditions.every(Boolean)),
        distinctUntilChanged(),
        // The last change of a quick series counts too, or a screen that follows another would stay without data.
        throttleTime(SHORTEST_CHANGE_MS, scheduler, { leading: true, trailing: true }),
        distinctUntilChanged(),
      )
      .subscribe(isWanted => this.sendMessage(isWanted ? 'subscribe' : 'unsubscribe', 'portfolio_summary'))
  }

  /** For the next message; what is subscribed stays so. */
  setToken(token: string) {
    this.webSocketToken = token
  }

  subscribePortfolioDetail() {
    this.sendMessage('subscribe', 'portfolio_detail')
    return () => this.sendMessage('unsubscribe', 'portfolio_detail')
  }

  fetchAndCachePortfolioSummary = () => this.summaryRead.fetch()
  fetchAndCachePortfolioDetail = () => this.detailRead.fetch()
  getPortfolioSummaryCache = () => this.summaryRead.get()
  getPortfolioDetailCache = () => this.detailRead.get()

  /** The next user must not see what the last one owned. */
  clear() {
    this.summaryRead.clear()
    this.detailRead.clear()
    this.summary$.next(undefined)
    this.detail$.next(undefined)
  }

  private countObservers(change: number) {
    this.observers += change
    this.isPortfolioSummarySubscribed.next(this.observers > 0)
  }

  private sendMessage(method: Method, channel: Channel) {
    const { feed } = this.dependencies
    addSubscribeBreadcrumb(feed.version, channel, { channel, method })
    feed.send({ method, params: { channel, snapshot: true, token: this.webSocketToken } })
  }
}
