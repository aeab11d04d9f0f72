import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createFakeFeed } from '../test/createFakeFeed'
import { OrderBookService } from './OrderBookService'

type Level = [price: number, qty: number]

const BITCOIN = { base: 'XBT', quote: 'USD' }
const FUTURE = { base: '', quote: '', instrument: 'PF_XBTUSD' }
const PAUSE_IN_MS = 1000

const request = (method: string, depth: number, symbol = 'BTC/USD') => ({
  method,
  params: { channel: 'book', snapshot: true, symbol: [symbol], depth, grouping: 1 },
})

const setUp = () => {
  const frontend = createFakeFeed()
  const futures = createFakeFeed()
  const service = new OrderBookService({
    frontendFeed: frontend.feed,
    futuresFeed: futures.feed,
    pauseInMs: PAUSE_IN_MS,
  })
  const watch = (depth?: number, listener = vi.fn(), market: typeof BITCOIN = BITCOIN) => {
    const stop = service.subscribeBook(market, { depth }, listener)
    listener.mockClear()
    return { listener, stop }
  }
  const say = (type: 'snapshot' | 'update', asks: Level[], bids: Level[] = [], symbol = 'BTC/USD') => {
    const toLevels = (levels: Level[]) => levels.map(([price, qty]) => ({ price, qty }))
    frontend.say({ channel: 'book', type, data: [{ symbol, asks: toLevels(asks), bids: toLevels(bids) }] })
  }
  /** What is sent within the time that wishes are collected. */
  const takeSent = () => {
    vi.advanceTimersByTime(300)
    return [...frontend.takeSent(), ...futures.takeSent()]
  }
  const readBook = (market = BITCOIN) => {
    const book = service.getOrderBook(market)
    return { asks: book?.getAsks().map(it => it.price), bids: book?.getBids().map(it => it.price) }
  }
  return { service, frontend, futures, watch, say, takeSent, readBook }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('the subscription of a book', () => {
  it('is one for all who mount together, as deep as the deepest wish', () => {
    const { watch, takeSent } = setUp()
    watch()
    watch(1000)
    watch(100)
    expect(takeSent()).toEqual([request('subscribe', 1000)])
  })

  it('deepens once for who comes later, and ends with the last listener', () => {
    const { watch, takeSent, service } = setUp()
    const rows = watch()
    expect(takeSent()).toEqual([request('subscribe', 500)])
    watch().stop()
    expect(takeSent()).toEqual([])
    const chart = watch(1000)
    expect(takeSent()).toEqual([request('unsubscribe', 500), request('subscribe', 1000)])
    const third = watch(2000)
    expect(takeSent()).toEqual([])

    for (const { stop } of [rows, third, third]) stop()
    expect(takeSent()).toEqual([])
    chart.stop()
    expect(takeSent()).toEqual([request('unsubscribe', 1000)])
    expect(service.getOrderBook(BITCOIN)).toBeUndefined()
  })

  it('is not made for a listener who leaves at once', () => {
    const { watch, takeSent } = setUp()
    watch().stop()
    expect(takeSent()).toEqual([request('unsubscribe', 500)])
  })

  it('comes back on a new socket', () => {
    const { watch, takeSent, frontend, futures, service } = setUp()
    watch(1000)
    service.subscribeBook(FUTURE, undefined, vi.fn())
    const future = { event: 'subscribe', feed: 'book_ui_full_1', product_ids: ['PF_XBTUSD'] }
    expect(takeSent()).toEqual([request('subscribe', 1000), future])
    for (const feed of [frontend, futures]) {
      feed.drop()
      feed.reconnect()
    }
    expect(takeSent()).toEqual([request('subscribe', 1000), future])
  })

  it('leaves the book to be seen when the connection is lost, but not to be counted on', () => {
    const { watch, say, frontend, readBook, service } = setUp()
    watch()
    say('snapshot', [[100, 1]])
    const isCurrent = () => service.getOrderBook(BITCOIN)?.isInitialized
    expect(isCurrent()).toBe(true)
    frontend.drop()
    expect([isCurrent(), readBook().asks]).toEqual([false, [100]])
    frontend.reconnect()
    say('update', [[110, 1]])
    expect(isCurrent()).toBe(false)
    say('snapshot', [[120, 1]])
    expect([isCurrent(), readBook().asks]).toEqual([true, [120]])
  })

  it('is renewed when the best bid reaches the best ask', () => {
    const { watch, takeSent, say } = setUp()
    watch(1000)
    takeSent()
    say('snapshot', [[100, 1]], [[99, 1]])
    expect(takeSent()).toEqual([])
    say('update', [], [[101, 1]])
    expect(takeSent()).toEqual([request('unsubscribe', 1000), request('subscribe', 1000)])
  })
})

describe('a book', () => {
  it('holds what the feed has told, best levels first', () => {
    const { watch, say, readBook } = setUp()
    watch()
    say('update', [[7, 1]])
    expect(readBook()).toEqual({ asks: [], bids: [] })
    say(
      'snapshot',
      [
        [12, 1],
        [11, 1],
      ],
      [
        [9, 1],
        [10, 1],
      ],
    )
    say(
      'update',
      [
        [11.5, 2],
        [12, 0],
        [13, 0],
      ],
      [[9.5, 1]],
    )
    expect(readBook()).toEqual({ asks: [11, 11.5], bids: [10, 9.5, 9] })
    say('snapshot', [[20, 1]], [[19, 1]])
    expect(readBook()).toEqual({ asks: [20], bids: [19] })
  })

  it('is as deep as its subscription, not as its first listener wished', () => {
    const { watch, say, takeSent, service } = setUp()
    const levels = Array.from({ length: 1200 }, (_, index): Level => [index + 1, 1])
    watch(100)
    takeSent()
    watch(1000)
    takeSent()
    say('snapshot', levels)
    expect(service.getOrderBook(BITCOIN)?.getAsks()).toHaveLength(1000)
    // What one message adds and takes away leaves no gap.
    say('update', [
      [0.5, 1],
      [1, 0],
    ])
    expect(service.getOrderBook(BITCOIN)?.getAsks().at(-1)?.price).toBe(1000)
  })

  it('of a future comes in pairs, and whole', () => {
    const { service, futures } = setUp()
    service.subscribeBook(FUTURE, { depth: 1 }, vi.fn())
    const say = (feed: string, asks: Level[]) =>
      futures.say({ feed, product_id: 'PF_XBTUSD', asks, bids: [] })
    say('book_ui_full_1_snapshot', [
      [2, 1],
      [3, 1],
    ])
    say('book_ui_full_1', [
      [2, 0],
      [4, 5],
    ])
    expect(service.getOrderBook(FUTURE)?.getAsks()).toEqual([
      { price: 3, vol: 1 },
      { price: 4, vol: 5 },
    ])
  })

  it('survives messages that make no sense', () => {
    const { watch, frontend, futures, say, readBook } = setUp()
    watch()
    for (const data of [undefined, {}, [], [null], [{ symbol: 'BTC/USD' }], [{ symbol: 'GONE/USD' }]]) {
      frontend.say({ channel: 'book', type: 'snapshot', data })
    }
    futures.say({ feed: 'book_ui_full_1', event: 'subscribed' })
    say('snapshot', [[2, 1]])
    expect(readBook()).toEqual({ asks: [2], bids: [] })
  })
})

it('tells listeners at once of a first snapshot, and of changes once a second', () => {
  const { watch, say } = setUp()
  const bitcoin = watch().listener
  const ether = watch(undefined, vi.fn(), { base: 'ETH', quote: 'USD' }).listener
  const countCalls = () => [bitcoin, ether].map(({ mock }) => mock.calls.length)

  say('snapshot', [[2, 1]])
  vi.advanceTimersByTime(1)
  for (let qty = 1; qty < 9; qty++) say('update', [[2, qty]])
  expect(countCalls()).toEqual([2, 0])
  say('snapshot', [[5, 1]], [], 'ETH/USD')
  expect(countCalls()).toEqual([2, 1])

  // What came during the pause is told at its end.
  vi.advanceTimersByTime(PAUSE_IN_MS)
  expect(countCalls()).toEqual([3, 1])
  say('update', [[3, 1]])
  expect(countCalls()).toEqual([4, 1])
  expect(bitcoin.mock.lastCall?.[0].getAsks()).toEqual([
    { price: 2, vol: 8 },
    { price: 3, vol: 1 },
  ])
})

it('tells of the last change before a market went quiet', () => {
  const { watch, say } = setUp()
  const { listener } = watch()
  say('snapshot', [[2, 1]])
  vi.advanceTimersByTime(1)
  say('update', [[2, 5]])
  say('update', [[2, 7]])
  const heard = listener.mock.calls.length
  vi.advanceTimersByTime(10 * PAUSE_IN_MS)
  expect(listener.mock.calls.length).toBe(heard + 1)
})
