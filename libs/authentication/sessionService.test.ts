/*
 * Takes SessionService through restarts, wrong passcodes, a full device, sign-outs and a change of
 * exchange, with cookies held in memory. A sign-in stores a session; a restart drops the cookie
 * and builds a new service, so the session has to come back from what was stored. The cookies
 * outlive a test, as only the two storages are emptied before each, but every sign-in begins by
 * clearing its own.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { sessionCookie } from '@veltra/platform/sessionCookie'
import { SessionService } from './sessionService'
import { SessionMetadataStorageService } from './sessionStorageService'

/** As on a phone, where the HTTP stack shares its cookies with the app. */
vi.mock('@veltra/platform/sessionCookie', () => {
  const cookies = new Map<string, string>()
  return {
    sessionCookie: {
      isReadable: true,
      createMark: () => '',
      read: async (origin: string) => cookies.get(origin),
      write: async (origin: string, value: string) => void cookies.set(origin, value),
      clear: async (origin: string) => void cookies.delete(origin),
    },
  }
})

const HERE = 'https://exchange.test'
const COOKIE = 'the-cookie-of-the-session'

const readDevice = () => JSON.stringify([{ ...localStorage }, { ...sessionStorage }])

const signIn = async (passcode?: string) => {
  const service = new SessionService(HERE)
  await service.clearSession()
  // The cookie has to be there before saveSession, which reads it and puts it into the keychain.
  await sessionCookie.write(HERE, COOKIE)
  await service.saveSession('csrf')
  // This save must replace the one before, or the cookie would still lie readable beside the
  // locked one.
  if (passcode) await service.saveSession('csrf', passcode)
  return service
}

const restart = async () => {
  await sessionCookie.clear(HERE)
  return new SessionService(HERE)
}

beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})

it.each([undefined, '135790'])('opens the session again after a restart, with the passcode %s', async pin => {
  await signIn(pin)
  expect(readDevice().includes(COOKIE)).toBe(!pin)
  const restarted = await restart()
  expect(await restarted.restoreSession({ pin })).toBe('csrf')
  expect(await sessionCookie.read(HERE)).toBe(COOKIE)
})

it('takes no passcode that a full device refuses to store, and opens the session without one', async () => {
  const service = await signIn()
  // Writing fails only from here on, when the session without a passcode is stored already. That
  // one must survive the failed save.
  const refuse = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  await expect(service.saveSession('csrf', '135790')).rejects.toThrow('no room')
  refuse.mockRestore()
  expect(await (await restart()).restoreSession()).toBe('csrf')
})

it('refuses a wrong passcode and goes on to take the right one', async () => {
  await signIn('135790')
  const restarted = await restart()
  await expect(restarted.restoreSession({ pin: '135791' })).rejects.toThrow('invalid.pin')
  // A failed unlock must not set the cookie, and the same service has to take another try.
  expect(await restarted.hasSession()).toBe(false)
  expect(await restarted.restoreSession({ pin: '135790' })).toBe('csrf')
})

it('keeps what belongs to the user readable for their session alone', async () => {
  const records = new SessionMetadataStorageService(await signIn())
  // Both changes share one write, a second after the first. Without waiting for it, the device
  // would be searched before anything was stored.
  await Promise.all([records.setItem('account', 'Zoe'), records.setItem('futures', 'key')])
  expect(readDevice()).not.toContain('Zoe')

  const restarted = await restart()
  // Asked before the session is restored, so the answer has to wait until the start has decided.
  const read = new SessionMetadataStorageService(restarted).getItem('account')
  await restarted.restoreSession()
  expect(await read).toBe('Zoe')

  const stored = localStorage.getItem('veltra/async/meta')
  await signIn()
  // Puts the first session's records under a session with another cookie. Saving that session
  // leaves them in place, as no CSRF value is held yet, but they were encrypted with the old
  // cookie and don't open with the new one.
  localStorage.setItem('veltra/async/meta', String(stored))
  await sessionCookie.write(HERE, 'another')
  const other = new SessionService(HERE)
  await other.saveSession('csrf')
  await sessionCookie.clear(HERE)
  const next = new SessionService(HERE)
  await next.restoreSession()
  expect(await next.getMetadataKey('account')).toBeUndefined()
})

it('leaves nothing on the device, also when the user signs out while the session is being stored', async () => {
  const service = await signIn()
  // Neither call is awaited, so both are under way when the user signs out. The save notices the
  // clearing and stops, and the clearing waits its turn behind it.
  void service.saveSession('csrf', '135790')
  void service.setMetadataKey('account', 'Zoe')
  await service.clearSession()
  expect(Object.keys(localStorage)).toEqual(['veltra/keychain/left-exchange'])
  expect(await (await restart()).restoreSession()).toBeNull()
})

it('hands a session to no exchange but its own', async () => {
  await signIn()
  const restarted = await restart()
  await restarted.setVeltraUrl('https://other.test')
  // The stored session is marked with the address it began at. Here that differs, so nothing is
  // read or written, and going back finds it untouched.
  expect(await restarted.restoreSession()).toBeNull()
  expect(await sessionCookie.read('https://other.test')).toBeUndefined()
  await restarted.setVeltraUrl(HERE)
  expect(await restarted.restoreSession()).toBe('csrf')
})
