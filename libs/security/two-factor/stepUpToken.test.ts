/*
 * Checks that a step-up token is measured by the exchange's time, learnt from the `date` header of
 * its answers, and not by the device's clock.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { sendRequest } from '@veltra/api/transport'
import { isStepUpTokenValid } from './stepUpToken'

afterEach(() => void vi.useRealTimers())

const NOON = Date.parse('2026-03-01T12:00:00Z')
const answer = (time: number) => new Response('{}', { headers: { date: new Date(time).toUTCString() } })

it('takes a new token also on a device whose clock is hours ahead', async () => {
  vi.useFakeTimers({ now: NOON + 3 * 3_600_000 })
  const fetch = vi.spyOn(globalThis, 'fetch').mockResolvedValue(answer(NOON))
  await sendRequest('/step-up', { method: 'POST', headers: {} })
  // Out of the browser's cache.
  fetch.mockResolvedValue(answer(NOON - 86_400_000))
  await sendRequest('/markets', { method: 'GET', headers: {} })

  // Ends 600 seconds after `NOON`. The device stands three hours later, yet the token counts until
  // 601 more seconds have passed.
  const token = { token: 'new', expires: NOON / 1000 + 600 }
  expect(isStepUpTokenValid(token)).toBe(true)
  vi.advanceTimersByTime(601_000)
  expect(isStepUpTokenValid(token)).toBe(false)
})
