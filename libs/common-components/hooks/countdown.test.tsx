import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { formatDuration } from '@veltra/app-shared/formatting/formatDuration'
import { useTimeLeft } from './useTimeLeft'
import { useUnlockTimeLeft } from './useUnlockTimeLeft'

// The account's time zone may be newer than those that the device knows.
const settings = vi.hoisted(() => ({ settings_lock_expiration: 0, timezone: 'Europe/Newtown' }))
vi.mock('react-redux', () => ({ useSelector: () => settings }))
vi.mock('react-i18next', () => ({ useTranslation: () => ({ i18n: { resolvedLanguage: 'en' } }) }))

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const pass = (time: number) => act(() => void vi.advanceTimersByTime(time))

beforeEach(() => void vi.useFakeTimers({ now: new Date('2024-05-06T00:00:00Z') }))
afterEach(() => void vi.useRealTimers())

describe('the time left', () => {
  it('is looked at more often towards the end, and not at all afterwards', () => {
    const onExpiry = vi.fn()
    const timestamp = Date.now() + 12 * MINUTE
    const { result } = renderHook(() => useTimeLeft({ timestamp, onExpiry }))
    const secondsAfter = (time: number) => (pass(time), result.current.totalSeconds)

    expect(secondsAfter(59 * SECOND)).toBe(12 * 60)
    expect(secondsAfter(1 * SECOND)).toBe(11 * 60)
    expect(secondsAfter(MINUTE)).toBe(10 * 60)
    expect(secondsAfter(10 * SECOND)).toBe(590)
    expect(secondsAfter(520 * SECOND)).toBe(70)
    expect(secondsAfter(1 * SECOND)).toBe(69)
    expect(onExpiry).not.toHaveBeenCalled()
    expect(secondsAfter(69 * SECOND)).toBeUndefined()
    expect(result.current).toEqual({ timestamp, isExpired: true })
    expect(vi.getTimerCount()).toBe(0)
    expect(onExpiry).toHaveBeenCalledOnce()
  })

  it('follows a new moment, and calls back when that has already passed', () => {
    const onExpiry = vi.fn()
    const now = Date.now()
    const { result, rerender, unmount } = renderHook(
      (timestamp?: number) => useTimeLeft({ timestamp, onExpiry }),
      { initialProps: (now - DAY) as number | undefined },
    )
    expect(result.current.isExpired).toBe(true)
    rerender(now + HOUR)
    expect(result.current.totalMinutes).toBe(60)
    rerender(undefined)
    expect(vi.getTimerCount()).toBe(0)
    rerender(now + HOUR)
    expect(onExpiry).not.toHaveBeenCalled()
    rerender(now - HOUR)
    expect(onExpiry).toHaveBeenCalledOnce()
    rerender(now + HOUR)
    unmount()
    expect(vi.getTimerCount()).toBe(0)
  })
})

describe('the time until the account unlocks', () => {
  const lockFor = (time: number) => {
    settings.settings_lock_expiration = time && (Date.now() + time) / 1000
  }

  it.each([
    [2 * DAY + 3 * HOUR + 5 * MINUTE, '2 days, 3 hours'],
    [3 * HOUR + 4 * MINUTE + 5 * SECOND, '3 hours, 4 minutes'],
    [45 * SECOND, '45 seconds'],
    [-HOUR, ''],
    [0, ''],
  ])('in %i ms reads "%s"', (time, text) => {
    lockFor(time)
    expect(renderHook(() => useUnlockTimeLeft()).result.current.formattedUnlockTimeLeft).toBe(text)
  })

  it('ends within a second', () => {
    lockFor(DAY + 90 * SECOND)
    const onExpiry = vi.fn()
    const { result } = renderHook(() => useUnlockTimeLeft(onExpiry))
    for (const time of [DAY, MINUTE, 29 * SECOND]) pass(time)
    expect(onExpiry).not.toHaveBeenCalled()
    pass(2 * SECOND)
    expect(onExpiry).toHaveBeenCalledOnce()
    expect(result.current).toEqual({ formattedUnlockTimeLeft: '', isExpired: true })
  })
})

it.each([
  [{ hours: 1, minutes: 30, seconds: 10 }, {}, '2 hours'],
  [{ hours: 1, minutes: 30 }, { maxUnits: 2 }, '1 hour, 30 minutes'],
  [{ hours: 2, minutes: 0, seconds: 30 }, { maxUnits: 2 }, '2 hours, 1 minute'],
  [{ seconds: 5 }, {}, '6 seconds'],
  [{ hours: 0, minutes: 5 }, { maxPrecision: 'hours' }, '1 hour'],
  [{ minutes: 5 }, { maxPrecision: 'hours' }, ''],
  [{ minutes: 90 }, { maxPrecision: 'minutes', language: 'de' }, '90 Minuten'],
  [{}, {}, ''],
] as const)('writes %o with %o as "%s"', (duration, options, text) => {
  expect(formatDuration(duration, options)).toBe(text)
})
