import {
  asyncScheduler,
  BehaviorSubject,
  catchError,
  defer,
  EMPTY,
  filter,
  finalize,
  ignoreElements,
  merge,
  retry,
  Subject,
  Subscription,
  switchMap,
  take,
  tap,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import { learnFeedTime } from './feedTime'
import {
  createPlatformSocket,
  openConnection,
  type Connection,
  type ConnectionOptions,
  type FeedMessage,
  type Headers,
} from './openConnection'
import { addSubscribeBreadcrumb } from './reporting'
import type { WebSocketVersion } from './WebSocketVersion'

export interface WebSocketOptions {
  headers?: Headers
  /** How long the feed may stay silent although it owes an answer. */
  timeoutMs?: number
  /** How long it may have nothing to tell; for ever, if nothing is given. */
  quietMs?: number
  /** Called for every new connection, before anything is sent on it. */
  onSocketStreamInitTap?: () => void
  scheduler?: SchedulerLike
  createSocket?: ConnectionOptions['createSocket']
  /** Milliseconds before a lost connection is opened again, by the number of tries that failed since it last spoke. */
  reconnectDelay?: (retryNumber: number) => number
}

/** What a feed leaves to whoever makes one of it. */
export type FeedOptions = Omit<WebSocketOptions, 'headers' | 'onSocketStreamInitTap'>

export interface SubscriptionMessages {
  subscribe: object
  unsubscribe: object
  /** For the breadcrumb. */
  name: string
  details?: object
}

const DEFAULT_TIMEOUT_IN_MS = 10_000

const backoff = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 500, maxDelay: 10_000 })
/** Spread out, so that not all apps return in the same moment when the exchange does. */
const defaultReconnectDelay = (retryNumber: number) => backoff(retryNumber) * (0.75 + Math.random() / 2)

/**
 * One feed of the exchange. It keeps a single connection open from `start` to `close`, opens a lost one again by
 * itself, and parses each frame once for all listeners.
 */
export class WebSocketService {
  /** The connection, or null while there is none. */
  readonly socketSubject = new BehaviorSubject<Connection | null>(null)

  private readonly incoming = new Subject<FeedMessage>()
  private readonly outgoing = new Subject<object>()
  private readonly failures = new Subject<unknown>()
  private readonly hurry = new Subject<void>()
  private running = Subscription.EMPTY
  private failedTries = 0
  private autoReconnect = true
  private headers: Headers
  private extraHeaders: Headers = {}
  protected readonly scheduler: SchedulerLike

  /** Every message received, over all connections. */
  readonly socket: Observable<FeedMessage> = this.incoming.asObservable()
  /** Every message sent. */
  readonly outgoingSocket: Observable<object> = this.outgoing.asObservable()
  /** Lost connections and frames that can't be read. */
  readonly error$: Observable<unknown> = this.failures.asObservable()

  constructor(
    private url: string,
    readonly version: WebSocketVersion,
    readonly name: string,
    private readonly options: WebSocketOptions = {},
  ) {
    this.headers = options.headers ?? {}
    this.scheduler = options.scheduler ?? asyncScheduler
  }

  get isOpen() {
    return this.socketSubject.value !== null
  }

  /** Opens the feed. While it is open this changes nothing; while it waits to reconnect, it tries at once. */
  start(extraHeaders?: Headers) {
    if (extraHeaders) this.extraHeaders = extraHeaders
    if (!this.running.closed) return this.hurry.next()
    this.failedTries = 0
    this.running = this.keepConnected().subscribe()
  }

  /** Leaves the present connection for a new one. While the feed is closed this changes nothing. */
  reconnect() {
    if (this.running.closed) return
    this.running.unsubscribe()
    this.start()
  }

  /** Forgets the headers of `start`, too: they hold the session of whoever had the feed opened. */
  close() {
    this.extraHeaders = {}
    this.running.unsubscribe()
  }

  /** Address and headers hold from the next connection on. */
  setConfig(change: { url?: string; headers?: Headers; autoReconnect?: boolean }) {
    this.url = change.url ?? this.url
    this.headers = change.headers ?? this.headers
    this.autoReconnect = change.autoReconnect ?? this.autoReconnect
  }

  /** Sends on the current connection. Without one nothing is sent: subscriptions are sent anew on the next. */
  send(message: object) {
    if (this.socketSubject.value) this.sendOnSocket(this.socketSubject.value, message)
  }

  sendOnSocket(connection: Connection, message: object) {
    if (connection.closed) return
    connection.send(message)
    this.outgoing.next(message)
  }

  /** For what every new connection needs first. */
  protected onSocketOpen(_connection: Connection): void {}

  /** Holds a subscription on whichever connection is open, for as long as the stream is subscribed. Emits nothing. */
  protected createSubscription({ subscribe, unsubscribe, name, details }: SubscriptionMessages) {
    return this.onEachConnection({
      join: connection => {
        addSubscribeBreadcrumb(this.version, name, details)
        this.sendOnSocket(connection, subscribe)
      },
      leave: connection => this.sendOnSocket(connection, unsubscribe),
    })
  }

  /** Joins every connection while the stream is subscribed, and leaves it when either ends. Emits nothing. */
  protected onEachConnection({ join, leave }: Record<'join' | 'leave', (connection: Connection) => void>) {
    return this.socketSubject.pipe(
      filter(connection => connection !== null),
      switchMap(connection =>
        defer(() => {
          join(connection)
          return connection
        }).pipe(
          ignoreElements(),
          catchError(() => EMPTY),
          finalize(() => leave(connection)),
        ),
      ),
    )
  }

  private keepConnected() {
    return defer(() =>
      openConnection({
        url: this.url,
        headers: { ...this.headers, ...this.extraHeaders },
        timeoutMs: this.options.timeoutMs ?? DEFAULT_TIMEOUT_IN_MS,
        quietMs: this.options.quietMs ?? Infinity,
        scheduler: this.scheduler,
        createSocket: this.options.createSocket ?? createPlatformSocket,
        onUnreadableFrame: error => this.failures.next(error),
      }),
    ).pipe(
      tap(connection => this.adopt(connection)),
      retry({ delay: error => this.waitToReconnect(error) }),
    )
  }

  private adopt(connection: Connection) {
    const leave = () => this.socketSubject.next(null)
    connection.subscribe({
      next: message => {
        this.failedTries = 0
        learnFeedTime(message)
        this.incoming.next(message)
      },
      error: leave,
      complete: leave,
    })
    this.options.onSocketStreamInitTap?.()
    this.onSocketOpen(connection)
    this.socketSubject.next(connection)
  }

  private waitToReconnect(error: unknown) {
    this.failures.next(error)
    if (!this.autoReconnect) return EMPTY
    const delay = (this.options.reconnectDelay ?? defaultReconnectDelay)(++this.failedTries)
    return merge(timer(delay, this.scheduler), this.hurry).pipe(take(1))
  }
}
