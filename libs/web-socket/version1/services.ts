/*
 * Two feeds of protocol version 1, one for public market data and one for the user's own. Both
 * sort what the shared socket stream delivers by the shape of the message and offer the parts as
 * streams. In the public feed, following a channel sends the request and counts its pairs, while
 * the data arrives through the message streams for all readers alike. The counts belong to the
 * current connection and start from nothing on the next, where the subscriptions join again.
 */
import { buffer, bufferTime, filter, map, share, timer, type Observable } from 'rxjs'
import type { Connection, Headers } from '../openConnection'
import { addSubscribeBreadcrumb } from '../reporting'
import { WebSocketService as FeedService, type FeedOptions } from '../WebSocketService'
import type { WebSocketVersion } from '../WebSocketVersion'
import {
  getLatestOfEachChannel,
  isChannelMessage,
  isPrivateChannelMessage,
  type ChannelMessage,
  type PrivateChannelMessage,
} from './messages'
import {
  addPairs,
  createFundamentalsSubscribeParams,
  createOHLCSubscribeParams,
  createOrderBookSubscribeParams,
  createTickerSubscribeParams,
  createTradeSubscribeParams,
  getPairsToUnsubscribe,
  type PairCounts,
  type SubscriptionDescription,
} from './subscriptions'

/** Milliseconds between two lists of channel messages. */
export const WEBSOCKET_BUFFER_TIME = 500
const STATUS_BUFFER_TIME = 1000
/**
 * A longer list is split: 120 pairs go out as 50, 50 and 20.
 */
const PAIRS_PER_MESSAGE = 50

/**
 * Public market data of protocol version 1. Markets are named by the exchange's codes: "XBT/USD". A pair is left only when
 * the last of its subscriptions ends.
 */
export class WebSocketService extends FeedService {
  /** How many subscriptions each pair has on the current connection, by channel. */
  subscriptionCounter: Readonly<Record<string, PairCounts>> = {}

  /**
   * The base constructor must have set the socket stream by now, since these fields are
   * initialised right after super() returns. Sharing runs the filter once for however many readers
   * there are.
   */
  readonly subscriptionMessages: Observable<ChannelMessage> = this.socket.pipe(
    filter(isChannelMessage),
    share(),
  )
  /**
   * Takes whatever is not public channel data, so an array of private data would land here as
   * well.
   */
  readonly statusMessages = this.socket.pipe(
    filter(message => !isChannelMessage(message)),
    share(),
  )
  readonly allChannelMessages = this.subscriptionMessages
  /** One clock for all readers, so that their lists come together. */
  readonly tickerBufferSync = timer(0, WEBSOCKET_BUFFER_TIME, this.scheduler).pipe(share())
  /** The newest message of each channel since the last list, newest first. */
  readonly allChannelMessagesBuffered = this.subscriptionMessages.pipe(
    buffer(this.tickerBufferSync),
    filter(messages => messages.length > 0),
    map(getLatestOfEachChannel),
  )
  /**
   * The buffer emits each second even if nothing came, hence the filter for empty lists.
   */
  readonly allStatusMessagesBuffered = this.statusMessages.pipe(
    bufferTime(STATUS_BUFFER_TIME, this.scheduler),
    filter(messages => messages.length > 0),
  )
  /** Whether the exchange is open. */
  readonly status = this.statusMessages.pipe(filter(({ event }) => event === 'systemStatus'))

  constructor(url: string, version: WebSocketVersion, headers?: Headers, options?: FeedOptions) {
    // What follows the spread wins over the same fields in the options.
    super(url, version, 'WebSocketService', {
      ...options,
      headers,
      // Has to run before the subscriptions join the new connection. With the old counts kept, a
      // pair with one follower would stand at 2 after a reconnection, and its last follower would
      // leave without an unsubscribe message. The base constructor must not call this itself, as
      // "this" does not exist before super() returns.
      onSocketStreamInitTap: () => (this.subscriptionCounter = {}),
    })
  }

  tickers(pairs: readonly string[], token?: string) {
    return this.subscribeToSocket(createTickerSubscribeParams(pairs, token))
  }

  fundamentals(pairs: readonly string[], token?: string) {
    return this.subscribeToSocket(createFundamentalsSubscribeParams(pairs, token))
  }

  ohlc(pair: string, interval: number, token?: string) {
    return this.subscribeToSocket(createOHLCSubscribeParams(pair, interval, token))
  }

  /**
   * The depth is part of the name under which pairs are counted, so books of one pair at depths 10
   * and 25 are left independently.
   */
  orderBook(pair: string, orderBookDepth: number) {
    return this.subscribeToSocket(createOrderBookSubscribeParams(pair, orderBookDepth))
  }

  trade(pair: string) {
    return this.subscribeToSocket(createTradeSubscribeParams(pair))
  }

  /**
   * Joining sends a request for each pair, even one that is followed already; leaving names only
   * the pairs whose count has run out. Both must use the same channel name, or the counts would
   * not meet.
   */
  subscribeToSocket({ params, channelName }: SubscriptionDescription) {
    const join = (connection: Connection) => {
      for (const { pairNames, subscription } of params) {
        addSubscribeBreadcrumb(this.version, subscription.name, { pairNames, channelName })
        this.request(connection, 'subscribe', pairNames, subscription)
        this.count(channelName, addPairs(this.subscriptionCounter[channelName], pairNames))
      }
    }
    const leave = (connection: Connection) => {
      // The counts may already be those of a newer connection, and lowering them here would take
      // away followers that are still there.
      if (connection.closed) return
      for (const { pairNames, subscription } of params) {
        const { pairs, counts } = getPairsToUnsubscribe(this.subscriptionCounter[channelName], pairNames)
        this.count(channelName, counts)
        // With followers left on each pair the list is empty, and the request then sends nothing.
        this.request(connection, 'unsubscribe', pairs, subscription)
      }
    }
    return this.onEachConnection({ join, leave })
  }

  /**
   * Puts a new object in place of the old one, so a record that was read earlier does not change.
   */
  private count(channelName: string, counts: PairCounts) {
    this.subscriptionCounter = { ...this.subscriptionCounter, [channelName]: counts }
  }

  private request(
    connection: Connection,
    event: 'subscribe' | 'unsubscribe',
    pairNames: readonly string[],
    subscription: object,
  ) {
    // Cuts the pairs into messages that share one subscription record. An empty list skips the
    // loop.
    for (let first = 0; first < pairNames.length; first += PAIRS_PER_MESSAGE) {
      const pair = pairNames.slice(first, first + PAIRS_PER_MESSAGE)
      this.sendOnSocket(connection, { pair, event, subscription })
    }
  }
}

/** The data of the signed-in user, in protocol version 1. */
export class WebSocketAuthService extends FeedService {
  /**
   * Only arrays with a text in second place pass, so heartbeats and public channel data are left
   * out.
   */
  readonly subscriptionMessages: Observable<PrivateChannelMessage> = this.socket.pipe(
    filter(isPrivateChannelMessage),
    share(),
  )

  constructor(url: string, version: WebSocketVersion, headers?: Headers, options?: FeedOptions) {
    super(url, version, 'WebSocketAuthService', { ...options, headers })
  }

  /**
   * The token goes into both messages, so leaving uses the one that the subscription was opened
   * with, even if a newer one is held by then.
   */
  openOrders(token: string) {
    const subscription = { name: 'openOrders', token }
    return this.createSubscription({
      name: 'openOrders',
      subscribe: { event: 'subscribe', subscription },
      unsubscribe: { event: 'unsubscribe', subscription },
    })
  }
}
