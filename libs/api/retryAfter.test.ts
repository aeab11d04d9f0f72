import { expect, it, vi } from 'vitest'
import { createAction } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { getExchangeTime } from './exchangeTime'
import './queryClient'
import { getRetryAfter } from './retryAfter'
import { VwebRequestError } from './runtime/VwebRequestError'

const refusal = (retryAfter?: string) => {
  const headers = retryAfter ? { 'retry-after': retryAfter } : undefined
  return new VwebRequestError('Too many requests', { response: new Response('', { status: 429, headers }) })
}

it('reads for how long the exchange wants to be left alone', () => {
  expect(getRetryAfter(refusal('30'))).toBe(30_000)
  const inAMinute = getRetryAfter(refusal(new Date(getExchangeTime() + 60_000).toUTCString()))
  expect(Math.round(inAMinute / 10_000)).toBe(6)
  for (const error of [refusal(), refusal('soon'), refusal('Sat, 01 Jan 2000 00:00:00 GMT'), undefined])
    expect(getRetryAfter(error)).toBe(0)
})

it('lets a load wait as long before its next try', async () => {
  const load = createAction('LOAD')
  const request = vi.fn(() => Promise.reject(refusal('30')))
  const clock = createClock()
  const options = { retries: 5, retryDelay: 1000, scheduler: clock }
  runEffect(createLoadingStateEpic(load, request, () => undefined, options)).send(load())
  await clock.pass(29_000)
  expect(request).toHaveBeenCalledOnce()
  await clock.pass(1000)
  expect(request).toHaveBeenCalledTimes(2)
})
