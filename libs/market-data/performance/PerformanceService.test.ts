import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { AppStateValue } from '@veltra/platform/appState'
import { PerformanceService, type PerformanceRecord } from './PerformanceService'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const MARKET = { base: 'XBT', quote: 'USD', period: '1w' } as const

const setUp = () => {
  const loadTrendline = vi.fn(async (): Promise<readonly number[]> => [100, 90, 125])
  const appState$ = new Subject<AppStateValue>()
  const heard: (number | null | undefined | 'failed')[] = []
  const listener = ({ data, hasError }: PerformanceRecord) =>
    void heard.push(hasError ? 'failed' : data?.change)
  return {
    service: new PerformanceService({ loadTrendline, appState$ }),
    loadTrendline,
    appState$,
    heard,
    listener,
  }
}

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

it('asks once a minute for a market, however many rows show it', async () => {
  const { service, loadTrendline, heard, listener } = setUp()
  const releases = [service.subscribe(MARKET, listener), service.subscribe({ ...MARKET }, listener)]
  await pass(0)
  expect(heard).toEqual([25, 25])
  await pass(60)
  expect(loadTrendline).toHaveBeenCalledTimes(2)

  releases[0]?.()
  releases[0]?.()
  await pass(60)
  expect(loadTrendline).toHaveBeenCalledTimes(3)
  releases[1]?.()
  await pass(300)
  expect(loadTrendline).toHaveBeenCalledTimes(3)
  expect(service.isCached(MARKET)).toBe(true)
})

it('rests in the background, and serves fresh prices from memory', async () => {
  const { service, loadTrendline, appState$, heard, listener } = setUp()
  service.subscribe(MARKET, listener)
  await pass(30)
  appState$.next('background')
  appState$.next('active')
  await pass(0)
  expect(heard).toEqual([25, 25])
  expect(loadTrendline).toHaveBeenCalledTimes(1)
  appState$.next('inactive')
  await pass(300)
  expect(loadTrendline).toHaveBeenCalledTimes(1)
  appState$.next('active')
  await pass(60)
  expect(loadTrendline).toHaveBeenCalledTimes(3)
})

it('tells of a failure, and leaves a market alone that the exchange does not know', async () => {
  const { service, loadTrendline, heard, listener } = setUp()
  loadTrendline
    .mockRejectedValueOnce(new Error('?from=1798404000: status 503'))
    .mockRejectedValueOnce(new Error('404 Not found'))
  service.subscribe(MARKET, listener)
  await pass(60)
  expect(heard).toEqual(['failed', 'failed'])
  await pass(300)
  expect(loadTrendline).toHaveBeenCalledTimes(2)
  service.subscribe(MARKET, listener)
  await pass(60)
  expect(heard).toEqual(['failed', 'failed', 25, 25, 25, 25])
})

it.each([
  [[], null],
  [[0, 0], null],
  [[7, 7], 0],
  [[100, 50], -50],
])('of the prices %j tells the change %s', async (trendline, change) => {
  const { service, loadTrendline, heard, listener } = setUp()
  loadTrendline.mockResolvedValue(trendline)
  await service.forceFetchPair(MARKET, listener)
  await service.fetchPair(MARKET)
  expect(heard).toEqual([change])
})
