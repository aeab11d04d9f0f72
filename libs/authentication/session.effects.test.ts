/*
 * Runs two effects under fake time. The first test spies on sessionService and checks when
 * extendSession$ asks for an extension; the second stubs fetch and checks that logoutAll$ ends the
 * session here although the exchange never answers.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { setVwebRequestConfig } from '@veltra/api/runtime/requestConfig'
import { segmentation } from '@veltra/api/segmentation'
import { runEffect } from '@veltra/testing/runEffect'
import { extendSession, extendSessionSuccess, logoutAll, setAuthenticated } from './authActions'
import { extendSession$ } from './session.effects'
import { sessionService } from './sessionService'
import { logoutAll$ } from './signIn.effects'

const DAY = 86_400_000

beforeEach(() => void vi.useFakeTimers({ now: 10 * DAY }))
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

// Now is 10 * DAY, so the limit lies at 9 * DAY. One millisecond before it the session is
// extended, at the limit itself it isn't, as the comparison is strict.
it.each([
  ['once it is older than a day', { csrfAuth: 'x', sessionLastExtended: 9 * DAY - 1 }, true],
  ['not within a day', { csrfAuth: 'x', sessionLastExtended: 9 * DAY }, false],
  ['when it is new', { csrfAuth: 'x' }, true],
  ['not when there is none', {}, false],
])('extends the session %s', async (_title, auth, isExtended) => {
  vi.spyOn(sessionService, 'extendSession').mockResolvedValue({} as never)
  const { send, answers } = runEffect(extendSession$, { auth })
  send(extendSession())
  await vi.runAllTimersAsync()
  const success = extendSessionSuccess(10 * DAY)
  expect(answers.filter(({ type }) => type === success.type)).toEqual(isExtended ? [success] : [])
})

it.each([
  ['can’t be reached', () => Promise.reject(new TypeError('Failed to fetch')), 35_000],
  ['doesn’t answer', () => new Promise(() => {}), 75_000],
])('signs out here after four tries when the exchange %s', async (_case, answer, time) => {
  const send = vi.fn(answer)
  vi.stubGlobal('fetch', send)
  setVwebRequestConfig({ config: { domain: 'https://exchange.test', segmentation } })
  const everywhere = runEffect(logoutAll$, { auth: { authenticated: true, csrfAuth: 'x' } })
  everywhere.send(logoutAll())
  // Looks one second before and one second after the expected time, so the sign-out must fall
  // between 34 and 36 seconds when fetch fails, and between 74 and 76 when it stays silent.
  await vi.advanceTimersByTimeAsync(time - 1000)
  expect(everywhere.answers).not.toContainEqual(setAuthenticated(false))
  await vi.advanceTimersByTimeAsync(2000)
  expect(send).toHaveBeenCalledTimes(4)
  expect(everywhere.answers).toContainEqual(setAuthenticated(false))
})
