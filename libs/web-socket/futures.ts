import { Observable, share } from 'rxjs'
import type { Connection } from './openConnection'
import { WebSocketService, type FeedOptions } from './WebSocketService'
import { WebSocketVersion } from './WebSocketVersion'

const TIMEOUT_IN_MS = 15_000

/** A feed of the futures exchange. It beats once it has been asked to, so that one that has died is noticed. */
class FuturesFeed extends WebSocketService {
  readonly subscriptionMessages = this.socket

  constructor(url: string, name: string, options?: FeedOptions) {
    super(url, WebSocketVersion.FUTURES, name, { timeoutMs: TIMEOUT_IN_MS, ...options })
  }

  protected override onSocketOpen(connection: Connection) {
    this.sendOnSocket(connection, { event: 'subscribe', feed: 'heartbeat' })
  }
}

/** Markets and the user's account. The session comes with the handshake: whoever opens the feed gives it to `start`. */
export class FuturesWebSocketService extends FuturesFeed {
  constructor(url: string, options?: FeedOptions) {
    super(url, 'FuturesWebSocketService', options)
  }

  balances() {
    return this.subscribe('balances')
  }

  openPositions() {
    return this.subscribe('open_positions')
  }

  notificationsAuth() {
    return this.subscribe('notifications_auth')
  }

  openOrders() {
    return this.subscribe('open_orders')
  }

  fills() {
    return this.subscribe('fills')
  }

  trades(productId: string) {
    return this.subscribe('trade', { product_ids: [productId] })
  }

  subscribe(feed: string, extraFields?: { product_ids: readonly string[] }) {
    return this.onEachConnection({
      join: connection => this.sendOnSocket(connection, { event: 'subscribe', feed, ...extraFields }),
      leave: connection => this.sendOnSocket(connection, { event: 'unsubscribe', feed, ...extraFields }),
    })
  }
}

/** How the services of the futures exchange are. The feed is open while somebody follows it. */
export class FuturesStatusWebSocketService extends FuturesFeed {
  private readonly following = new Observable<never>(() => {
    this.start()
    return () => this.close()
  }).pipe(share())

  constructor(url: string, options?: FeedOptions) {
    super(url, 'FuturesStatusWebSocketService', options)
  }

  subscribe() {
    return this.following
  }
}
