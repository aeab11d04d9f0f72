import { Observable, Subject } from 'rxjs'
import { expect, it } from 'vitest'
import { subscribe, unsubscribe } from '@veltra/api/apiSlice/actions/recentTrades'
import { recentTradesSelector } from '@veltra/api/apiSlice/selectors'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { startStore } from '@veltra/testing/startStore'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { createRecentTradesEffects } from './effects'

const TIME = '2026-01-02T03:04:05.678Z'

const setUp = () => {
  const socket = new Subject<FeedMessage>()
  const subscriptions: string[] = []
  const trades = (symbol: string) =>
    new Observable<never>(() => {
      subscriptions.push(`+${symbol}`)
      return () => subscriptions.push(`-${symbol}`)
    })
  const { store } = startStore(createRecentTradesEffects({ socket, trades }))
  /** Trades with these ids, the oldest first. */
  const say = (first: number, last: number, symbol?: string) => {
    const data = Array.from({ length: last - first + 1 }, (_, index) => ({
      symbol,
      trade_id: first + index,
      side: 'buy',
      price: 90_000.5,
      qty: 0.1,
      timestamp: TIME,
    }))
    socket.next({ channel: 'trade', data })
  }
  const readIds = (pair: string) => recentTradesSelector(store.getState())[pair]?.map(({ id }) => id)
  return { store, socket, subscriptions, say, readIds }
}

const countDown = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => from - index)

it('keeps the newest trades of a market, each once', () => {
  const { store, say, socket, readIds } = setUp()
  store.dispatch(subscribe('XBT', 'USD'))
  say(1, 40)
  expect(readIds('XBT/USD')).toEqual(countDown(40, 26))
  say(41, 43, 'BTC/USD')
  say(39, 43, 'BTC/USD')
  for (const data of [undefined, {}, [null]]) socket.next({ channel: 'trade', data })
  expect(readIds('XBT/USD')).toEqual(countDown(43, 29))
  expect(recentTradesSelector(store.getState())['XBT/USD']?.[0]).toMatchObject({
    buySell: 'buy',
    price: 90_000.5,
    volume: 0.1,
    time: dateTimePresets.TIME_24_WITH_SECONDS()(new Date(TIME)),
  })
})

it('follows one market at a time, and files no trade under another', () => {
  const { store, say, subscriptions, readIds } = setUp()
  store.dispatch(subscribe('XBT', 'USD'))
  store.dispatch(subscribe('ETH', 'USD'))
  say(1, 2, 'BTC/USD')
  say(7, 8, 'ETH/USD')
  expect(readIds('ETH/USD')).toEqual([8, 7])
  store.dispatch(unsubscribe('XBT', 'USD'))
  say(9, 9, 'ETH/USD')
  expect(readIds('ETH/USD')).toEqual([8, 7])
  expect(subscriptions).toEqual(['+BTC/USD', '-BTC/USD', '+ETH/USD', '-ETH/USD'])
})
