import { BehaviorSubject } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { createClock } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setPairs } from '../assets/actions'
import type { Ticker } from '../tickers/Ticker'
import * as actions from './actions'
import { createMarketDetailsEffects, createOhlcEffects } from './effects'
import {
  GetOrderBookAggregationIntervals,
  orderBookSelectedAggregationIntervalSelector,
} from './orderBookSteps'
import { AssetPairDetailsReducer, migrateAssetPairDetails } from './reducer'
import * as selectors from './selectors'
import { INITIAL_STATE } from './state'

const withDecimals = (pair_decimals: number) =>
  setPairs([{ name: 'XBTUSD', pair_decimals } as AssetPair], 'currency')

describe('the steps of an order book', () => {
  it.each<[decimals: number, ask: number | undefined, steps: string]>([
    [1, 60_000, '1 2 5 10 20 50 100 200 500 1000'],
    [1, 1500, '1 2 5 10 20 50 100 200 500'],
    [2, 0.05, '0.1 0.2 0.5'],
    [0, 5, '10 20 50'],
    [5, 0.5, '0.0001 0.0002 0.0005 0.001 0.002 0.005 0.01 0.02 0.05'],
    [1, undefined, ''],
  ])('with %i decimals and an ask of %s: %s', (decimals, ask, steps) => {
    const state = stateAfter(withDecimals(decimals))
    expect(GetOrderBookAggregationIntervals(state, { assetPairId: 'XBTUSD', ask }).join(' ')).toBe(steps)
  })

  it('are chosen for each market, and forgotten while they do not fit the price', () => {
    const state = stateAfter(
      withDecimals(1),
      actions.setOrderBookAggregationInterval('XBTUSD', undefined, 1000),
      actions.setOrderBookAggregationInterval('XBTUSD', 'PF_XBTUSD', 0),
    )
    const read = (ask?: number, instrument?: string) =>
      orderBookSelectedAggregationIntervalSelector(state, { assetPairId: 'XBTUSD', ask, instrument })
    expect([read(60_000), read(5000), read(), read(60_000, 'PF_XBTUSD')]).toEqual([1000, null, null, null])
  })
})

it('shows each chart as the user left it', () => {
  const state = stateAfter(
    actions.setChartIndicators('XBTUSD', undefined, ['MACD']),
    actions.setChartIndicators('XBTUSD', 'PF_XBTUSD', ['MACD', 'Volume']),
    actions.setAssetPairDetailsTimeFrame('4H', 'XBT', 'USD', 'PF_XBTUSD'),
    actions.setAssetPairDetailsTimeFrame('2H' as never, 'ETH', 'USD'),
  )
  const readIndicators = (assetPairId?: string, instrument?: string) =>
    selectors.assetPairChatIndicatorsSelector(state, { assetPairId, instrument })
  expect(readIndicators('XBTUSD')).toEqual(['Volume', 'MACD'])
  expect(readIndicators('XBTUSD', 'PF_XBTUSD')).toEqual(['MACD', 'Volume'])
  expect(readIndicators('ETHUSD')).toEqual(['Volume'])
  expect(readIndicators()).toEqual([])

  const readInterval = (base: string, instrument?: string) =>
    selectors.selectedTimeFrameSelector(state, { base, quote: 'USD', instrument }).options.interval
  expect([readInterval('XBT', 'PF_XBTUSD'), readInterval('XBT'), readInterval('ETH')]).toEqual([
    240, 1440, 1440,
  ])
})

it('sums up the day and the week of a pair from its candles', async () => {
  const candles = Array.from({ length: 192 }, (_, index) => ({
    volume: index < 96 ? '1' : '2',
    low: String(100 - index),
    high: String(100 + index),
  }))
  const getPairTickHistory = vi.fn().mockResolvedValue({ data: { result: { data: candles } } })
  const { store } = startStore(createOhlcEffects({ getPairTickHistory } as never))
  store.dispatch(actions.update24hSummary({ assetPairId: 'XBTUSD', summary: { high: 7 } }))
  store.dispatch(actions.fetchChartSummary('XBTUSD'))
  const params = { assetPairId: 'XBTUSD' }
  await vi.waitFor(() =>
    expect(selectors.ohlc1wSummaryByAssetPairSelector(store.getState(), params)).toEqual({
      volume: 288 / 7,
      low: -91,
      high: 291,
    }),
  )
  expect(selectors.ohlc24hSummaryByAssetPairSelector(store.getState(), params)).toEqual({
    volume: 192,
    high: 7,
  })
})

it('follows the range of the day of one market, at most every three seconds', async () => {
  const clock = createClock()
  const feeds: Record<string, BehaviorSubject<Ticker | undefined>> = {}
  const createSubject = (symbol: string) =>
    (feeds[symbol] ??= new BehaviorSubject<Ticker | undefined>(undefined))
  const { store } = startStore(createMarketDetailsEffects({ createSubject }, clock))
  const read = (assetPairId: string) =>
    selectors.ohlc24hSummaryByAssetPairSelector(store.getState(), { assetPairId })

  store.dispatch(actions.monitorSummary({ base: 'XBT', quote: 'USD' }))
  feeds['BTC/USD']?.next({ highPrice24Hr: 10, lowPrice24Hr: 5 })
  feeds['BTC/USD']?.next({ highPrice24Hr: 11, lowPrice24Hr: 5 })
  feeds['BTC/USD']?.next({ highPrice24Hr: 9, lowPrice24Hr: 0 })
  expect(read('XBTUSD')).toEqual({ high: 10, low: 5 })
  await clock.pass(3000)
  expect(read('XBTUSD')).toEqual({ high: 9, low: 5 })

  store.dispatch(actions.monitorSummary({ base: 'ETH', quote: 'USD' }))
  store.dispatch(actions.stopMonitorSummary())
  feeds['BTC/USD']?.next({ highPrice24Hr: 12 })
  feeds['ETH/USD']?.next({ highPrice24Hr: 12 })
  await clock.pass(3000)
  expect([read('XBTUSD')?.high, read('ETHUSD')]).toEqual([9, undefined])
})

it('draws price alerts for who chose what to draw before there were any', async () => {
  const stored = { onCharts: ['trades', 'orders'], chartType: 'bar', _persist: { version: -1 } }
  expect(await migrateAssetPairDetails(stored as never, 1)).toMatchObject({
    onCharts: ['trades', 'orders', 'alerts'],
    chartType: 'bar',
  })
})

it('forgets a stored kind of chart that this release cannot draw, and nothing else', () => {
  const state = { ...INITIAL_STATE, _persist: { version: 1, rehydrated: false } }
  const payload = { chartType: 'renko', chartExpanded: true }
  const action = { type: 'persist/REHYDRATE', key: 'AssetPairDetailsReducer', payload }
  expect(AssetPairDetailsReducer(state, action)).toMatchObject({ chartType: 'candles', chartExpanded: true })
})
