/*
 * Checks that the cool-off is counted from the exchange's clock and given in the device's.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { learnExchangeTime } from '@veltra/api/exchangeTime'
import { getCoolOffEnd } from './coolOff'

afterEach(() => void vi.useRealTimers())

it('lets new clients trade after a day, also on a device whose clock is hours ahead', () => {
  const opened = Date.parse('2026-03-01T12:00:00Z')
  // The device says 15:00 when the exchange says 12:00; uncorrected, 21 hours would be left.
  vi.useFakeTimers({ now: opened + 3 * 3_600_000 })
  learnExchangeTime('POST', new Response('', { headers: { date: new Date(opened).toUTCString() } }))
  expect(getCoolOffEnd(opened / 1000) - Date.now()).toBe(24 * 3_600_000)
})
