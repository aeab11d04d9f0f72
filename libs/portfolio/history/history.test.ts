import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { BalanceHistory, BalanceHistoryQuery } from '@veltra/api/operations/accountRecords'
import { setAuthenticated } from '@veltra/authentication/authActions'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import * as actions from './actions'
import { createHistoricalBalancesEffects } from './effects'
import { getStartEpochForRange } from './ranges'
import { loadingHistoricalBalancesSelector } from './selectors'
import * as series from './series'
import { usePortfolioChartNew } from './useBalancePerformanceIntervalChart'

const DAY = 86_400
const NOW = Date.UTC(2026, 5, 30, 12) / 1000
const toPoints = (...values: (number | null)[]) => values.map((value, time) => ({ time, value }))

beforeEach(() => {
  vi.useFakeTimers({ now: NOW * 1000, toFake: ['Date'] })
})
afterEach(() => {
  vi.useRealTimers()
})

describe('a series', () => {
  it('begins with nothing and ends with the last known value', () => {
    expect(series.replaceStartNullBalanceValues([null, null, '5', null, '7'])).toEqual([
      '0',
      '0',
      '5',
      null,
      '7',
    ])
    expect(series.replaceStartNullBalanceValues([null, null])).toEqual(['0', '0'])
    expect(series.trimNullBalanceValues(toPoints(null, 4, null, 6, null))).toEqual(
      toPoints(null, 4, null, 6).slice(1),
    )
    expect(series.trimNullBalanceValues(toPoints(null, null))).toBeUndefined()
  })

  it('adds up what several wallets hold, to the last decimal', () => {
    const dates = [0, 1, 2]
    const categories = [
      { historical_balances: [null, '0.1', null] },
      { historical_balances: ['1', '0.2', null] },
    ]
    const toAsset = (name: string, historical_balances: (string | null)[]) => ({
      asset: { name },
      historical_balances,
    })
    const data = { dates, historical_balances_per_asset: [toAsset('XBT', ['1', '2', '3'])] }
    const assets = { XBT: { data, intervalKey: '1M' }, ETH: { data, intervalKey: '1M' } } as const

    expect(
      series.getHistoricalBalancesFromCategory({ dates, historical_balances_per_asset_category: categories }),
    ).toEqual(toPoints(1, 0.3, null))
    expect(series.getHistoricalBalancesForAsset(assets, 'XBT')).toEqual(toPoints(1, 2, 3))
    expect(series.getHistoricalBalancesForAsset(assets, 'ETH')).toEqual(toPoints(0, 0, 0))
    expect(
      series.getHistoricalPnlPerAccountType(
        [{ historical_pnl: [null, null, '-2'] }, { historical_pnl: [null, '3.5', '1'] }],
        dates,
      ),
    ).toEqual(toPoints(null, 3.5, -1))
  })
})

it.each([
  ['1M', undefined, NOW - 32 * DAY],
  ['1M', NOW - 3600, NOW - 3600 - DAY],
  ['ALL', undefined, new Date(2011, 6, 28).getTime() / 1000 - DAY],
  ['ALL', NOW - 900 * DAY, NOW - 901 * DAY],
])('starts %s a day early, but not long before the account (%s)', (key, createdAt, start) => {
  expect(getStartEpochForRange(key, createdAt)).toBe(start)
})

describe('a load', () => {
  const load = (intervalKey: '1M' | '1Y', assetCategory?: string) =>
    actions.loadHistoricalBalances({ intervalKey, assetCategory, quote: 'USD' })

  const setUp = () => {
    const clock = createClock()
    const requests: {
      query: BalanceHistoryQuery
      answer: (history: BalanceHistory) => void
      fail: () => void
    }[] = []
    const getHistory = (query: BalanceHistoryQuery) =>
      new Promise<BalanceHistory>((answer, reject) => {
        requests.push({ query, answer, fail: () => reject(new Error('offline')) })
      })
    const [effect] = createHistoricalBalancesEffects(getHistory, clock)
    const { send, answers } = runEffect(effect!, {
      userAccount: { accountProfile: { created_time: String(NOW - 99 * DAY) } },
    })
    const readAnswers = () => answers.filter(({ type }) => type.startsWith('BALANCE'))
    return { clock, requests, send, readAnswers }
  }

  it('brings the range that was chosen last, whichever answer comes first', async () => {
    const { clock, requests, send, readAnswers } = setUp()
    send(load('1M'))
    send(load('1Y'))
    send(load('1M', 'spot'))
    expect(requests[1]!.query).toMatchObject({
      start_date: String(NOW - 100 * DAY),
      quote: 'USD',
      resolution: 1,
    })
    requests[1]!.answer({ dates: [2] })
    requests[0]!.answer({ dates: [1] })
    requests[2]!.answer({ dates: [3] })
    await clock.pass()
    expect(readAnswers()).toEqual([
      actions.setHistoricalBalances({ dates: [2], quote: 'USD', intervalKey: '1Y' }),
      actions.setHistoricalBalancesError('all'),
      actions.setHistoricalBalancesSpot({ dates: [3], quote: 'USD', intervalKey: '1M' }),
      actions.setHistoricalBalancesError('spot'),
    ])
  })

  it('tells of a failure and tries again, until the user signs out', async () => {
    const { clock, requests, send, readAnswers } = setUp()
    send(load('1M'))
    requests[0]!.fail()
    await clock.pass(1999)
    expect([requests.length, readAnswers().length]).toEqual([1, 1])
    await clock.pass(1)
    expect(requests).toHaveLength(2)
    requests[1]!.fail()
    await clock.pass()
    send(setAuthenticated(false))
    await clock.pass(60_000)
    expect(requests).toHaveLength(2)
    send(load('1M'))
    expect(requests).toHaveLength(3)
  })

  it('ends with the visit of its asset, whose next one begins with the usual range', async () => {
    const { clock, requests, send, readAnswers } = setUp()
    for (const asset of ['XBT', 'ETH']) {
      send(actions.loadHistoricalBalances({ asset, intervalKey: '1Y', quote: 'USD' }))
    }
    send(actions.clearPortfolioAssetData('XBT'))
    for (const { answer } of requests) answer({ dates: [1] })
    await clock.pass()
    expect(readAnswers()).toEqual([
      actions.setHistoricalBalancesAsset('ETH', '1Y', { dates: [1], quote: 'USD', intervalKey: '1Y' }),
      actions.setHistoricalBalancesError('ETH'),
    ])
  })
})

it('charts the past up to the value of now, loaded once the user is signed in', () => {
  const { wrapper, store, dispatched } = setUpApp(
    actions.setHistoricalBalances({
      dates: [1, 2, 3],
      historical_balances_per_asset_category: [{ historical_balances: ['100', '300', '200'] }],
      quote: 'EUR',
      intervalKey: '1M',
    }),
  )
  const options = { balance: 150, balanceFormatter: { format: String } }
  const { result } = renderHook(() => usePortfolioChartNew({ ...options, selectedAssetCategory: ['spot'] }), {
    wrapper,
  })
  const countLoads = () =>
    dispatched.filter(({ type }) => type === actions.loadHistoricalBalances.type).length
  expect(countLoads()).toBe(0)
  expect(result.current).toMatchObject({
    high: { value: 300, index: 1, text: 'EUR 300' },
    low: { value: 100, index: 0, text: 'EUR 100' },
    percentChange: 50,
    percent24hChange: -25,
    intervalKey: '1M',
  })
  expect(result.current.chartData?.at(-1)).toEqual({ time: NOW, value: 150 })
  const emptied = renderHook(() => usePortfolioChartNew({ ...options, balance: 0 }), { wrapper })
  expect(emptied.result.current).toMatchObject({ low: { value: 0, index: 3 }, percentChange: -100 })
  emptied.unmount()

  act(() => store.dispatch(actions.setPortfolioChartIntervalKey('1Y')))
  act(() => store.dispatch(setAuthenticated(true)))
  expect(countLoads()).toBe(1)
  expect(result.current.intervalKey).toBe('1Y')

  // Under the new range the old series would be taken for it, and a spinner would wait for ever.
  const range = { intervalKey: '1Y', quote: 'USD' } as const
  act(() => store.dispatch(actions.loadHistoricalBalances(range)))
  expect(result.current).toMatchObject({ isLoading: true, hasError: undefined })
  expect(loadingHistoricalBalancesSelector(store.getState())).toBe(true)
  act(() => store.dispatch(actions.setHistoricalBalancesError('all', 'EGeneral:Timeout' as never)))
  expect(result.current).toMatchObject({
    isLoading: false,
    hasError: 'EGeneral:Timeout',
    chartData: undefined,
  })
  act(() => store.dispatch(actions.setPortfolioChartIntervalKey('1M')))
  expect(result.current.chartData).toHaveLength(4)
})
