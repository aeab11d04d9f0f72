import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { createFakeFeed } from '../test/createFakeFeed'
import type { TickerList } from './tickerList'
import { TickersService, type TickersClient } from './TickersService'

const request = (method: string, symbol: string[], extra: object = { event_trigger: 'trades' }) => ({
  method,
  params: { channel: 'ticker', snapshot: true, symbol, ...extra },
})

const answer = (data?: object) => ({ data: { result: { data } } }) as never

const setUp = () => {
  const frontend = createFakeFeed()
  const futures = createFakeFeed()
  const client = { getPairTickers: vi.fn(), getFuturesTickers: vi.fn() }
  const service = new TickersService({
    frontendFeed: frontend.feed,
    futuresFeed: futures.feed,
    client: client as unknown as TickersClient,
  })
  /** Subscribes or leaves, and gives what the feed is sent for it. */
  const sentAfter = (act: () => unknown) => {
    act()
    vi.advanceTimersByTime(50)
    return [...frontend.takeSent(), ...futures.takeSent()]
  }
  const subscribe = (list: TickerList, requiresIndex = false) => {
    let stop = () => {}
    const sent = sentAfter(() => (stop = service.subscribeTickers(list, { requiresIndex })))
    return { sent, stop }
  }
  return { service, frontend, futures, client, sentAfter, subscribe }
}

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('ticker subscriptions', () => {
  it('ask the feed once for all readers of a market, and leave with the last one', () => {
    const { subscribe, sentAfter } = setUp()
    const first = subscribe([['XBT', 'USD']])
    const second = subscribe([['BTC', 'USD']])
    expect(first.sent).toEqual([request('subscribe', ['BTC/USD'])])
    expect(second.sent).toEqual([])
    expect(sentAfter(first.stop)).toEqual([])
    expect(sentAfter(first.stop)).toEqual([])
    expect(sentAfter(second.stop)).toEqual([request('unsubscribe', ['BTC/USD'])])
  })

  it('send nothing for a screen that leaves at once', () => {
    const { service, sentAfter } = setUp()
    expect(sentAfter(() => service.subscribeTickers([['XBT', 'USD']])())).toEqual([])
  })

  it('name at most 50 markets in a message', () => {
    const { subscribe } = setUp()
    const list = Array.from({ length: 120 }, (_, index) => [`A${index}`, 'USD'] as const)
    expect(
      subscribe(list).sent.map(message => (message as ReturnType<typeof request>).params.symbol.length),
    ).toEqual([50, 50, 20])
  })

  it('take the index price along while one reader needs it', () => {
    const { service, subscribe, sentAfter } = setUp()
    service.setEquityToken('token')
    subscribe([['XBT', 'USD']])
    const full = subscribe([['XBT', 'USD']], true)
    expect(full.sent).toEqual([
      request('unsubscribe', ['BTC/USD']),
      request('subscribe', ['BTC/USD'], { token: 'token' }),
    ])
    expect(sentAfter(full.stop)).toEqual([
      request('unsubscribe', ['BTC/USD'], {}),
      request('subscribe', ['BTC/USD']),
    ])
  })

  it('keep prices moving without a token, or with one that is refused', () => {
    const { service, frontend, subscribe, sentAfter } = setUp()
    expect(subscribe([['XBT', 'USD']], true).sent).toEqual([request('subscribe', ['BTC/USD'])])
    expect(sentAfter(() => service.setEquityToken('old'))).toContainEqual(
      request('subscribe', ['BTC/USD'], { token: 'old' }),
    )
    expect(sentAfter(() => frontend.say({ error: 'Invalid ticker auth token' }))).toContainEqual(
      request('subscribe', ['BTC/USD']),
    )
  })

  it('that the feed refuses are asked for again after growing pauses, but for those it tells of', () => {
    const { frontend, subscribe, sentAfter } = setUp()
    subscribe([
      ['XBT', 'USD'],
      ['ETH', 'USD'],
    ])
    frontend.say({ channel: 'ticker', data: [{ symbol: 'ETH/USD', last: 5 }] })
    const refuse = () => frontend.say({ method: 'subscribe', success: false, error: 'Exceeded msg rate' })
    for (const pause of [1000, 2000, 4000]) {
      refuse()
      refuse()
      expect(sentAfter(() => vi.advanceTimersByTime(pause - 51))).toEqual([])
      expect(sentAfter(() => {})).toEqual([request('subscribe', ['BTC/USD'])])
    }
    expect(sentAfter(() => vi.advanceTimersByTime(60_000))).toEqual([])
  })

  it('come back once each on a new socket, with what changed in between', () => {
    const { frontend, futures, subscribe, sentAfter } = setUp()
    const bitcoin = subscribe([['XBT', 'USD']])
    subscribe([['pf_xbtusd']])
    frontend.drop()
    bitcoin.stop()
    subscribe([['ETH', 'USD']])
    expect(sentAfter(frontend.reconnect)).toEqual([request('subscribe', ['ETH/USD'])])
    expect(sentAfter(futures.reconnect)).toEqual([
      { event: 'subscribe', feed: 'ticker', product_ids: ['PF_XBTUSD'] },
    ])
  })
})

describe('tickers', () => {
  it('reach only the readers of their market, whichever code these use', () => {
    const { service, frontend } = setUp()
    const bitcoin = vi.fn()
    const ether = vi.fn()
    service.createSubject('XBT/USD').subscribe(bitcoin)
    service.createSubject('BTC/USD').subscribe(bitcoin)
    service.createSubject('ETH/USD').subscribe(ether)
    frontend.say({
      channel: 'ticker',
      type: 'update',
      data: [{ symbol: 'BTC/USD', last: 90_000, change_pct: 2 }],
    })

    expect(bitcoin).toHaveBeenCalledTimes(4)
    expect(bitcoin).toHaveBeenLastCalledWith(expect.objectContaining({ price: 90_000, last24HrChange: 2 }))
    expect(ether).toHaveBeenCalledTimes(1)
    expect(service.getTicker('XBT', 'USD')?.price).toBe(90_000)
    expect(Object.keys(service.getTickers([['XBT', 'USD']]))).toEqual(['BTC/USD', 'XBT/USD'])
  })

  it('are of now from the first message on a connection until it is lost or the market is left', () => {
    const { service, frontend, subscribe, sentAfter } = setUp()
    const tell = () => frontend.say({ channel: 'ticker', data: [{ symbol: 'BTC/USD', last: 5 }] })
    const seen: boolean[] = []
    service.watchIsLive('XBT/USD').subscribe(isLive => seen.push(isLive))
    const { stop } = subscribe([['XBT', 'USD']])
    tell()
    expect(seen.splice(0)).toEqual([false, true])
    frontend.drop()
    expect(seen.splice(0)).toEqual([false])
    frontend.reconnect()
    expect(seen).toEqual([])
    tell()
    sentAfter(stop)
    expect(seen).toEqual([true, false])
    expect(service.getTicker('XBT', 'USD')?.price).toBe(5)
  })

  it('survive messages that make no sense', () => {
    const { service, frontend, futures } = setUp()
    for (const data of [undefined, null, 'text', {}, [null], [{}], [7]])
      frontend.say({ channel: 'ticker', data })
    frontend.say([] as never)
    futures.say({ feed: 'ticker', event: 'subscribed' })
    expect(service.getAllTickers()).toEqual({})
    futures.say({ feed: 'ticker', product_id: 'PF_XBTUSD', markPrice: null, last: 5 })
    expect(service.getTicker('', '', 'pf_xbtusd')?.price).toBe(5)
  })

  it('are loaded at most once a minute, but again while not all are there, whatever the feed has told', async () => {
    const { service, client, frontend } = setUp()
    frontend.say({ channel: 'ticker', data: [{ symbol: 'BTC/USD', last: 5 }] })
    client.getPairTickers.mockRejectedValueOnce(new Error('Network request failed'))
    await service.fetchAndCacheTickersForPairs()
    for (const nothing of [undefined, {}]) {
      client.getPairTickers.mockResolvedValueOnce(answer(nothing))
      await expect(service.fetchAndCacheTickersForPairs()).rejects.toThrow(
        '/markets/tickers returned no results',
      )
    }

    const data = { 'BTC/USD': { ask: '3', bid: '1', last: '2' }, nonsense: { ask: '1', bid: '1', last: '1' } }
    client.getPairTickers.mockResolvedValue(answer(data))
    const seen = vi.fn()
    service.createSubject('XBT/USD').subscribe(seen)
    await service.fetchAndCacheTickersForPairs()
    await service.fetchAndCacheTickersForPairs()
    expect(client.getPairTickers).toHaveBeenCalledTimes(4)
    expect(service.getAllTickers()).toEqual({ 'BTC/USD': { ask: 3, bid: 1, price: 2, volume: 0 } })
    expect(seen).toHaveBeenLastCalledWith(service.getTicker('BTC', 'USD'))

    vi.advanceTimersByTime(60_000)
    await service.fetchAndCacheTickersForPairs()
    expect(client.getPairTickers).toHaveBeenCalledTimes(5)
  })

  it('that the feed tells of give way to loaded ones only once their market is left', async () => {
    const { service, client, frontend, futures, subscribe, sentAfter } = setUp()
    client.getPairTickers.mockResolvedValue(answer({ 'BTC/USD': { ask: '1', bid: '1', last: '1' } }))
    client.getFuturesTickers.mockResolvedValue([{ symbol: 'pf_xbtusd', last: 1 }])
    const tell = () => {
      frontend.say({ channel: 'ticker', data: [{ symbol: 'BTC/USD', last: 5 }] })
      futures.say({ feed: 'ticker', product_id: 'PF_XBTUSD', last: 5 })
    }
    const load = async () => {
      vi.advanceTimersByTime(60_000)
      await Promise.all([service.fetchAndCacheTickersForPairs(), service.fetchFuturesTickers()])
      return [service.getTicker('XBT', 'USD')?.price, service.getTicker('', '', 'PF_XBTUSD')?.price]
    }
    const { stop } = subscribe([['XBT', 'USD'], ['PF_XBTUSD']])
    tell()
    expect(await load()).toEqual([5, 5])
    sentAfter(stop)
    // Was on its way when the market was left.
    tell()
    expect(await load()).toEqual([1, 1])
  })
})
