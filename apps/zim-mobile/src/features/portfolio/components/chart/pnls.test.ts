import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { accumulatePnls, formatLabelByGroup, toLocalStart } from './pnls'

const at = (date: string) => new Date(`${date}T12:00:00`).getTime() / 1000

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-18T09:00:00') }))
afterEach(() => void vi.useRealTimers())

const label = (x: number, group: 'weekly' | 'monthly') =>
  formatLabelByGroup(toLocalStart({ x, y: 0 }, group), { locale: 'en-US', group })

it('adds up weeks from Sunday on, and names their days in local time', () => {
  const points = [
    { time: at('2026-03-06'), value: 0.1 },
    { time: at('2026-03-07'), value: 0.2 },
    { time: at('2026-03-08'), value: -4 },
    { time: at('2026-03-17'), value: 5 },
  ]
  const weeks = accumulatePnls(points, 'weekly')
  expect(weeks.map(({ value }) => value)).toEqual([0.3, -4, 5])
  expect(weeks.map(({ time }) => label(time, 'weekly'))).toEqual([
    'Mar 1, 2026 - Mar 8, 2026',
    'Mar 8, 2026 - Mar 15, 2026',
    // Today has yet to end.
    'Mar 15, 2026 - Mar 17, 2026',
  ])
})

it('adds up months', () => {
  const points = [
    { time: at('2026-01-31'), value: 1 },
    { time: at('2026-02-01'), value: 2 },
    { time: at('2026-02-28'), value: null },
  ]
  const months = accumulatePnls(points, 'monthly')
  expect(months.map(({ value }) => value)).toEqual([1, 2])
  expect(label(months[0]!.time, 'monthly')).toBe('Jan 1, 2026 - Feb 1, 2026')
})
