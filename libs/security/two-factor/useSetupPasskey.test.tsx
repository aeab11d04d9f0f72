import { act, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  confirmAccountTfa,
  createTwoFactorConfiguration,
  listTwoFactorConfigurations,
} from '@veltra/api/operations/secondFactors'
import { securityKey } from '@veltra/platform/securityKey'
import { setUpApp } from '@veltra/testing/renderScreen'
import { listTwoFactorConfigurationsFivePasskeys as FIVE_PASSKEYS } from './samples'
import { useSetupPasskey } from './useSetupPasskey'

vi.mock('@veltra/platform/client', () => ({
  client: { browser: 'Chrome', version: '120.0', system: 'Android' },
}))
vi.mock('@veltra/api/operations/secondFactors', { spy: true })

const TIMEOUT = 180_000
const reply = (result: unknown) => ({ data: { result } }) as never

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(confirmAccountTfa).mockResolvedValue(reply(true))
  vi.mocked(createTwoFactorConfiguration).mockResolvedValue(
    reply({ challenge: { publicKey: { challenge: 'C', rp: {}, timeout: TIMEOUT } } }),
  )
})
afterEach(() => void vi.restoreAllMocks())

const start = async (passkeys: number) => {
  vi.mocked(listTwoFactorConfigurations).mockResolvedValue(
    reply({ main: FIVE_PASSKEYS.result.main.slice(0, passkeys) }),
  )
  const handlers = { onSuccess: vi.fn(), onError: vi.fn() }
  const { result } = renderHook(() => useSetupPasskey(handlers), { wrapper: setUpApp().wrapper })
  await waitFor(() => expect(result.current.maximumPasskeysLimitReached).toBe(passkeys === 5))
  return { ...handlers, add: () => act(() => result.current.addPasskey({ stepUpToken: 'T' })) }
}

it.each([
  ['internal', 'Chrome V120.0 (Android)'],
  ['usb', undefined],
])('names a passkey that is reached by %s after its device: %s', async (transport, description) => {
  const code = JSON.stringify({ response: { transports: [transport] } })
  vi.spyOn(securityKey, 'register').mockResolvedValue(code)
  const { add, onSuccess } = await start(4)
  await add()
  expect(onSuccess).toHaveBeenCalledOnce()
  expect(confirmAccountTfa).toHaveBeenCalledWith({
    path: { id: 'main' },
    payload: { step_up: 'T', code, description },
  })
})

it.each([
  ['WebauthnAborted', 'CANCELLED', TIMEOUT],
  ['WebauthnTimeout', 'CANCELLED', TIMEOUT + 1],
  ['Other', 'Broken', TIMEOUT + 1],
])('gives %s as the reason of "%s" after %i ms', async (reason, message, elapsed) => {
  const clock = vi.spyOn(Date, 'now').mockReturnValue(0)
  vi.spyOn(securityKey, 'register').mockImplementation(async () => {
    clock.mockReturnValue(elapsed)
    throw new Error(message)
  })
  const { add, onError } = await start(0)
  await add()
  expect(onError).toHaveBeenCalledWith(expect.any(Error), { reason })
})

it('asks for no sixth passkey', async () => {
  const { add, onError } = await start(5)
  await add()
  expect(onError).toHaveBeenCalledWith(expect.any(Error), { reason: 'MaxPasskeysReached' })
  expect(createTwoFactorConfiguration).not.toHaveBeenCalled()
})
