import { render } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { serviceLog } from '@veltra/platform/serviceLog'
import { setupPerformanceKPIReporting } from './kpiReporting'
import {
  markNavigationTotalBlockingTimeStart,
  markNavigationTransitionStart,
  useRunMarkerOnce,
} from './navigationMarks'
import { createRenderProgress } from './renderProgress'

const listeners: ((list: { getEntries: () => PerformanceEntry[] }) => void)[] = []

const measure = vi.fn((name: string, { start, end }: { start: number; end: number }) => {
  const entry = { name, startTime: start, duration: end - start } as PerformanceMeasure
  listeners.forEach(listener => listener({ getEntries: () => [entry] }))
  return entry
})

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['performance', 'Date', 'setTimeout', 'clearTimeout'] })
  // Leaves room before the first press: `getEventTime` cuts times below 0, which would shorten a
  // way that began 20 ms ago.
  vi.advanceTimersByTime(1_000)
  performance.measure = measure as typeof performance.measure
  performance.mark = vi.fn()
  measure.mockClear()
  return () => vi.useRealTimers()
})

const Screen = ({ name }: { name: string }) => {
  useRunMarkerOnce(name)
  return null
}

it('measures the way to a screen from the press to its arrival', () => {
  // A time since 1970 is moved to the clock of `performance`: 1000 - 20 = 980. The arrival at 1300
  // then makes 320. The second arrival adds nothing, as the transition is already marked as
  // measured.
  markNavigationTransitionStart('Portfolio', { timeStamp: Date.now() - 20 })
  vi.advanceTimersByTime(300)
  markNavigationTotalBlockingTimeStart('ui.Portfolio.ntbt')
  markNavigationTotalBlockingTimeStart('ui.Portfolio.ntbt')
  expect(measure.mock.results.map(({ value }) => value)).toMatchObject([
    { name: 'ui.Portfolio.navigation', duration: 320 },
  ])
})

it('measures no way to a screen when the press led elsewhere', () => {
  markNavigationTransitionStart('Trades')
  // Arriving at another screen drops the pending press, so `Trades` finds none a second later,
  // though the limit of 10 seconds isn't reached.
  markNavigationTotalBlockingTimeStart('ui.Trades/Positions.ntbt')
  vi.advanceTimersByTime(1_000)
  markNavigationTotalBlockingTimeStart('ui.Trades.ntbt')
  expect(measure).not.toHaveBeenCalled()
})

it('lets a screen count from the press that opened it, else from its first render', () => {
  markNavigationTransitionStart('MarketDetails')
  render(<Screen name="MarketDetails" />)
  expect(performance.mark).toHaveBeenCalledTimes(1)
  // After a minute the press is too old to count, so the new render sets a mark of its own. The
  // rerender sets none, because a state initializer runs once per mounted component.
  vi.advanceTimersByTime(60_000)
  render(<Screen name="MarketDetails" />).rerender(<Screen name="MarketDetails" />)
  expect(performance.mark).toHaveBeenCalledTimes(2)
})

it('reaches each step of a render once, and a new render with each new id', () => {
  const { layOut, update } = createRenderProgress()
  expect([
    update(true),
    layOut('a', false),
    layOut('a', false),
    update(true),
    layOut('b', true),
    update(true),
  ]).toEqual([[], ['rendered'], [], ['interactive'], ['rerendered'], []])
  expect(createRenderProgress().layOut(undefined, true)).toEqual(['rendered', 'interactive'])
})

it('reports the ways of signed-in users to the main screens', async () => {
  // Must be in place before the setup, which creates its observer at once.
  vi.stubGlobal(
    'PerformanceObserver',
    class {
      constructor(listener: (typeof listeners)[number]) {
        listeners.push(listener)
      }
      observe() {}
    },
  )
  // The setup gets a function, so this later change counts for measures that follow.
  let isSignedIn = false
  setupPerformanceKPIReporting(() => isSignedIn)
  const report = (name: string, duration: number) => measure(name, { start: 100, end: 100 + duration })
  report('ui.Portfolio.navigation', 100)
  isSignedIn = true
  report('ui.Portfolio.navigation', 480.5)
  report('ui.Account.navigation', 100)
  report('ui.Home.interactive', 900)

  // Events are sent asynchronously. One event for four measures: the first came before signing in,
  // and the other two names have no label.
  await vi.waitFor(() => expect(serviceLog.filter(({ call }) => call === 'track')).toHaveLength(1))
  expect(serviceLog.find(({ call }) => call === 'track')?.data).toMatchObject({
    event: 'Performance - Portfolio Navigation',
    properties: { duration: 480.5, 'Device Country': 'US' },
  })
  // The interactive measure starts at 100 and lasts 900, so the startup measure made from it ends
  // at 1000.
  expect(measure).toHaveBeenLastCalledWith('ui.Home.startup', { start: expect.any(Number), end: 1000 })
})
