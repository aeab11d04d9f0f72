import { defer, ignoreElements, merge, tap } from 'rxjs'
import type { Headers } from './openConnection'
import { whenToAskAgain } from './whenToAskAgain'
import { WebSocketService as FeedService, type FeedOptions } from './WebSocketService'
import type { WebSocketVersion } from './WebSocketVersion'

/** A version-2 feed: requests are `{method, params}`, fields without a value are left out of the sent text. */
class Version2Feed extends FeedService {
  protected subscribeTo(name: string, channel: string, params?: object, details?: object) {
    const subscribe = { method: 'subscribe', params: { channel, snapshot: true, ...params } }
    const unsubscribe = { method: 'unsubscribe', params: { channel, ...params } }
    return defer(() => {
      let isHeard = false
      const listen$ = merge(
        this.socketSubject.pipe(tap(() => (isHeard = false))),
        // Updates may still be those of an earlier subscription to the channel.
        this.socket.pipe(
          tap(message => (isHeard ||= message.channel === channel && message.type === 'snapshot')),
        ),
        whenToAskAgain(this, this.scheduler).pipe(tap(() => isHeard || this.send(subscribe))),
      ).pipe(ignoreElements())
      return merge(listen$, this.createSubscription({ name, details, subscribe, unsubscribe }))
    })
  }
}

/** Some market moves all the time. Where none does, the connection is lost without having said so. */
const LONGEST_QUIET_IN_MS = 30_000

/**
 * Public market data. Markets are named by the common names of their assets: "BTC/USD". Each operation holds its
 * subscription while its stream is subscribed; the data arrives on `socket`.
 */
export class WebSocketService extends Version2Feed {
  constructor(url: string, version: WebSocketVersion, headers?: Headers, options?: FeedOptions) {
    super(url, version, 'WebSocketService', { quietMs: LONGEST_QUIET_IN_MS, ...options, headers })
  }

  tickers(symbols: readonly string[], token?: string) {
    return this.subscribeTo('tickers', 'ticker', { symbol: symbols, token }, { symbols })
  }

  instruments() {
    return this.subscribeTo('instruments', 'instrument')
  }

  trades(symbol: string) {
    return this.subscribeTo('trades', 'trade', { symbol: [symbol] })
  }
}

/** The data of the signed-in user. A token holds for the life of a stream: for a new one, subscribe anew. */
export class WebSocketAuthService extends Version2Feed {
  constructor(url: string, version: WebSocketVersion, headers?: Headers, options?: FeedOptions) {
    super(url, version, 'WebSocketAuthService', { ...options, headers })
  }

  balances(token: string) {
    return this.subscribeTo('balances', 'balances', { token })
  }

  executions(token: string) {
    return this.subscribeTo('executions', 'executions', { token })
  }
}
