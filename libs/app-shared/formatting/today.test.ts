import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { today$ } from './today'

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 11, 24, 23, 59) }))
afterEach(() => void vi.useRealTimers())

const show = (visibility: DocumentVisibilityState) => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility)
  document.dispatchEvent(new Event('visibilitychange'))
}

it('tells nobody of a new day in the background, where it would only make screens load', () => {
  const days: number[] = []
  const subscription = today$.subscribe(day => days.push(new Date(day).getDate()))
  show('hidden')
  vi.advanceTimersByTime(120_000)
  expect(days).toEqual([24])
  show('visible')
  expect(days).toEqual([24, 25])
  subscription.unsubscribe()
})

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
