import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { csrfAuthSelector } from '@veltra/authentication/auth'
import { sessionService } from '@veltra/authentication/sessionService'
import {
  isAccountAwaitedSelector,
  NO_ANSWER,
  setLoginError,
  showBiometricsRetryScreenSelector,
} from '@veltra/authentication/zimAuth'
import { signOut } from '@veltra/framework/signOut'
import { startStore } from '../../../testing'
import { awaitAccount$ } from './awaitAccount.effects'

const SILENCE = new Error(NO_ANSWER)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const start = () => {
  const ask = vi.spyOn(sessionService, 'restoreSession').mockRejectedValue(SILENCE)
  const { store } = startStore([awaitAccount$])
  store.dispatch(setLoginError(NO_ANSWER))
  return { ask, store }
}

it('asks for the account after growing pauses until the exchange answers, and opens it then', async () => {
  const { ask, store } = start()
  for (const [count, pause] of [2000, 4000, 8000].entries()) {
    await vi.advanceTimersByTimeAsync(pause - 1)
    expect(ask).toHaveBeenCalledTimes(count + 1)
    await vi.advanceTimersByTimeAsync(1)
  }
  expect(isAccountAwaitedSelector(store.getState())).toBe(true)
  ask.mockResolvedValue('csrf')
  await vi.advanceTimersByTimeAsync(16_000)
  expect(csrfAuthSelector(store.getState())).toBe('csrf')
  expect(isAccountAwaitedSelector(store.getState())).toBe(false)
})

it('leaves the exchange alone for as long as it wants', async () => {
  const response = new Response('', { status: 429, headers: { 'retry-after': '30' } })
  const cause = new VwebRequestError('Too many requests', { response })
  const { ask } = start()
  ask.mockRejectedValue(new Error(NO_ANSWER, { cause }))
  await vi.advanceTimersByTimeAsync(2000)
  expect(ask).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(29_000)
  expect(ask).toHaveBeenCalledTimes(2)
  await vi.advanceTimersByTimeAsync(1000)
  expect(ask).toHaveBeenCalledTimes(3)
})

it('asks no more for who has signed out, and leaves to the user what only they can mend', async () => {
  const left = start()
  left.store.dispatch(signOut('Valid'))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(left.ask).toHaveBeenCalledTimes(1)

  const { ask, store } = start()
  ask.mockRejectedValue(new Error('keychain'))
  await vi.advanceTimersByTimeAsync(2000)
  expect(showBiometricsRetryScreenSelector(store.getState())).toBe(true)
})
