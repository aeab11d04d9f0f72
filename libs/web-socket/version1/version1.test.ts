/*
 * Runs both feeds of protocol version 1 against a fake server and checks what they send, how they
 * sort what arrives, and what the normalizers make of it. A test starts the feed, lets the server
 * accept the socket, and then compares the messages sent or the values emitted. The clock is fake,
 * so reconnections and buffered lists come only when a test advances it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createFakeServer } from '../test/createFakeServer'
import { normalizeWebsocketOhlcMessage, normalizeWebsocketTickerMessage } from './normalize'
import { WebSocketAuthService, WebSocketService } from './services'

const setUp = () => {
  const server = createFakeServer()
  // A fixed delay lets a test bring the reconnection about by advancing exactly one second.
  const options = { createSocket: server.createSocket, reconnectDelay: () => 1000 }
  const feed = new WebSocketService('wss://feed.test', 'V1', undefined, options)
  feed.start()
  // Opens the socket up front, so that the tests can read a subscribe message right after
  // subscribing.
  server.latest.accept()
  return { server, feed }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('subscriptions', () => {
  const ticker = { name: 'ticker' }

  it('name at most 50 pairs in a message', () => {
    const { server, feed } = setUp()
    feed.tickers(Array.from({ length: 120 }, (_, index) => `A${index}/USD`)).subscribe()
    expect(server.latest.sent.map(({ pair }) => (pair as string[]).length)).toEqual([50, 50, 20])
    expect(server.latest.sent[2]).toMatchObject({ event: 'subscribe', subscription: ticker })
  })

  it('leave a pair only with its last follower', () => {
    const { server, feed } = setUp()
    // After these two lines XBT/USD has two followers and ETH/USD one.
    const both = feed.tickers(['XBT/USD', 'ETH/USD']).subscribe()
    const bitcoin = feed.tickers(['XBT/USD']).subscribe()
    // Drops the subscribe messages, so that only the later ones are compared.
    server.latest.sent.length = 0

    // XBT/USD falls from 2 to 1 and stays, while ETH/USD falls to 0 and is the only pair named.
    both.unsubscribe()
    expect(server.latest.sent).toEqual([{ pair: ['ETH/USD'], event: 'unsubscribe', subscription: ticker }])
    bitcoin.unsubscribe()
    // The second message is the one for XBT/USD, whose count has now reached 0 too.
    expect(server.latest.sent).toHaveLength(2)
  })

  it('are counted anew on a new connection', () => {
    const { server, feed } = setUp()
    const subscription = feed.trade('XBT/USD').subscribe()
    feed.trade('ETH/USD').subscribe()
    server.latest.drop()
    // The new socket is created once the delay has passed, and latest then points to it.
    vi.advanceTimersByTime(1000)
    server.latest.accept()
    // Without the reset both counts would be 2, as each subscription joins a second time.
    expect(feed.subscriptionCounter).toEqual({ trade: { 'XBT/USD': 1, 'ETH/USD': 1 } })

    subscription.unsubscribe()
    // The count of 1 is what lets this single unsubscribe reach the server.
    expect(server.latest.sent.at(-1)).toMatchObject({ pair: ['XBT/USD'], event: 'unsubscribe' })
  })
})

describe('messages', () => {
  it('are told apart into channel data and the rest', () => {
    const { server, feed } = setUp()
    const seen: Record<string, unknown[]> = { data: [], rest: [], status: [] }
    feed.allChannelMessages.subscribe(message => seen.data?.push(message))
    feed.statusMessages.subscribe(message => seen.rest?.push(message))
    feed.status.subscribe(message => seen.status?.push(message))

    const trade = [7, [], 'trade', 'XBT/USD']
    const status = { event: 'systemStatus', status: 'online' }
    // Its third element is an object and not a channel name, so the public feed puts it with the
    // rest.
    const privateData = [[], 'openOrders', { sequence: 1 }]
    for (const message of [trade, status, privateData]) server.latest.say(message)
    // The status message shows up twice, because the status stream is a narrower view of the rest.
    expect(seen).toEqual({ data: [trade], rest: [status, privateData], status: [status] })
  })

  it('come in lists with the newest of each channel first', () => {
    const { server, feed } = setUp()
    const lists: unknown[] = []
    feed.allChannelMessagesBuffered.subscribe(list => lists.push(list.map(([id, payload]) => [id, payload])))
    // Channel 1 speaks before and after channel 2. Its later message replaces "a" and also moves
    // it behind channel 2, so the reversed list begins with "c".
    for (const [id, payload] of [
      [1, 'a'],
      [2, 'b'],
      [1, 'c'],
    ]) {
      server.latest.say([id, payload, 'ticker', 'XBT/USD'])
    }
    // Many ticks of 500 ms fit in here, yet one list is expected, since empty ones are dropped.
    vi.advanceTimersByTime(5000)
    expect(lists).toEqual([
      [
        [1, 'c'],
        [2, 'b'],
      ],
    ])
  })

  it('of a ticker become a record', () => {
    // Gives today's value and a fixed one for the last 24 hours, so that a mix-up of the two would
    // show.
    const two = (first: string) => [first, '2.5'] as const
    const payload = {
      a: ['5.1', 1, '1.0'],
      b: ['5.0', 2, '2.0'],
      c: ['5.05', '0.1'],
      v: two('10'),
      p: two('5.02'),
      t: [3, 9],
      l: two('4'),
      h: two('6'),
      o: two('none'),
    } as const
    const normalize = (pairName: string) => normalizeWebsocketTickerMessage([1, payload, 'ticker', pairName])

    // Offers keep their text while the other prices become numbers. The "none" turns into NaN,
    // which toEqual treats as equal to NaN.
    expect(normalize('xbt/USD')).toEqual({
      pair: { base: 'XBT', quote: 'USD' },
      pairName: 'xbtUSD',
      ask: { price: '5.1', wholeLotVolume: 1, lotVolume: '1.0' },
      bid: { price: '5.0', wholeLotVolume: 2, lotVolume: '2.0' },
      close: { price: 5.05, lotVolume: 0.1 },
      volume: { today: 10, last24Hours: 2.5 },
      vwap: { today: 5.02, last24Hours: 2.5 },
      numTrades: { today: 3, last24Hours: 9 },
      low: { today: 4, last24Hours: 2.5 },
      high: { today: 6, last24Hours: 2.5 },
      open: { today: NaN, last24Hours: 2.5 },
    })
    // One name has no slash, one has a part too many and one has an empty base.
    for (const name of ['XBTUSD', 'XBT/USD/EUR', '/USD']) {
      expect(normalize(name).pair).toEqual({ base: '???', quote: '???' })
    }
  })

  it('of a candle begin with its interval', () => {
    // 601.5 seconds lie in the five-minute candle that began at 600. The end time is not passed
    // on.
    const candle = ['601.5', '900.0', '1', '3', '0.5', '2', '1.7', '40', 12] as const
    expect(normalizeWebsocketOhlcMessage([1, candle, 'ohlc-5', 'XBT/USD'])).toEqual({
      pair: 'XBT/USD',
      interval: 5,
      time: 600,
      open: '1',
      high: '3',
      low: '0.5',
      close: '2',
      volume_wap: '1.7',
      volume: '40',
      count: 12,
    })
  })
})

// The private feed gets no reconnect delay here, as its socket is not dropped.
it('follows the open orders of the account', () => {
  const server = createFakeServer()
  const { createSocket } = server
  const feed = new WebSocketAuthService('wss://feed.test', 'V1_PRIVATE', undefined, { createSocket })
  const data: unknown[] = []
  feed.subscriptionMessages.subscribe(message => data.push(message))
  feed.start()
  const socket = server.latest.accept()
  // Leaving at once shows that both messages go out in order and carry the same token.
  feed.openOrders('secret').subscribe().unsubscribe()
  const subscription = { name: 'openOrders', token: 'secret' }
  expect(socket.sent).toEqual([
    { event: 'subscribe', subscription },
    { event: 'unsubscribe', subscription },
  ])

  const orders = [[], 'openOrders', { sequence: 1 }]
  // The heartbeat is no array, and the trade has an array in second place where private data has
  // its channel name, so only the orders pass.
  for (const message of [{ event: 'heartbeat' }, [1, [], 'trade', 'XBT/USD'], orders]) socket.say(message)
  expect(data).toEqual([orders])
})
