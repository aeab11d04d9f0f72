/*
 * Checks the stores against the browser's `localStorage`: separate ids, blocked site data and a
 * full storage. The module remembers the storage it first found, so tests that change the
 * browser's behaviour import it afresh.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { deviceStorage, openSyncStore } from './storage'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.resetModules()
  localStorage.clear()
})

it('keeps the persisted records when the synchronous store is cleared', async () => {
  await deviceStorage.async.setItem('persist:orders', '{}')
  deviceStorage.sync.setItem('seen', 'true')
  const other = openSyncStore('flags')
  other.setItem('seen', 'other')

  deviceStorage.sync.clear()

  expect(deviceStorage.sync.getItem('seen')).toBeNull()
  expect(other.getItem('seen')).toBe('other')
  expect(await deviceStorage.async.getItem('persist:orders')).toBe('{}')
})

it('remembers for the visit where the browser blocks site data', async () => {
  // The probe then calls `getItem` on undefined, which throws and leads to the store in memory.
  vi.stubGlobal('localStorage', undefined)
  vi.resetModules()
  const blocked = (await import('./storage')).openSyncStore('blocked')

  blocked.setItem('theme', 'dark')
  expect(blocked.getItem('theme')).toBe('dark')
  blocked.clear()
  expect(blocked.getItem('theme')).toBeNull()
})

it('reads on when the browser is full, and keeps what is refused for the visit', async () => {
  openSyncStore('full').setItem('language', 'de')
  const refuse = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError')
  })
  vi.resetModules()
  const { openSyncStore: openAgain, deviceStorage: device } = await import('./storage')
  const store = openAgain('full')
  store.setItem('session', 'a')
  // The language comes from what was written before the refusals began, the session from what was
  // kept after one.
  expect([store.getItem('language'), store.getItem('session')]).toEqual(['de', 'a'])
  // The asynchronous store isn't wrapped in `keepRefused`, so its caller learns of the failure.
  await expect(device.async.setItem('persist:orders', '{}')).rejects.toThrow('full')
  refuse.mockRestore()
})
