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
  vi.stubGlobal('localStorage', undefined)
  vi.resetModules()
  const blocked = (await import('./storage')).openSyncStore('blocked')

  blocked.setItem('theme', 'dark')
  expect(blocked.getItem('theme')).toBe('dark')
  blocked.clear()
  expect(blocked.getItem('theme')).toBeNull()
})
