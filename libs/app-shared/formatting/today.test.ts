import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { today$ } from './today'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 11, 24, 23, 59) }))
afterEach(() => void vi.useRealTimers())

it('tells each new day, also after the device has slept through some', () => {
  const days: number[] = []
  const subscription = today$.subscribe(day => days.push(new Date(day).getDate()))
  vi.advanceTimersByTime(30_000)
  expect(days).toEqual([24])
  vi.advanceTimersByTime(60_000)
  vi.setSystemTime(new Date(2026, 11, 28, 8))
  document.dispatchEvent(new Event('visibilitychange'))
  expect(days).toEqual([24, 25, 28])
  subscription.unsubscribe()
})
