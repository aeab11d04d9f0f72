/*
 * Browser stores that share `localStorage` or `sessionStorage` and are kept apart by a key prefix
 * for each id. Where the browser's storage can't be read, a map in memory takes its place until
 * the page is reloaded.
 */
import { keepRefused, type KeepingStore } from './keepRefused'
import type { AsyncStore, SyncStore } from './storage'

const memory = new Map<string, string>()

const memoryStorage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'> = {
  getItem: key => memory.get(key) ?? null,
  setItem: (key, value) => void memory.set(key, value),
  removeItem: key => void memory.delete(key),
  key: index => [...memory.keys()][index] ?? null,
  get length() {
    return memory.size
  },
}

type BrowserStorage = typeof memoryStorage

// Reading the property alone throws where the browser blocks site data. A full one can still be read.
const findStorage = (read: () => Storage): BrowserStorage => {
  try {
    const storage = read()
    // The value doesn't matter, only whether reading throws. Nothing is written, so a full storage
    // passes.
    storage.getItem('veltra/probe')
    return storage
  } catch {
    return memoryStorage
  }
}

/**
 * Looks at the first use, not at import, and keeps to that choice, so a store can't change its
 * storage midway.
 */
const findOnce = (read: () => Storage) => {
  let storage: BrowserStorage | undefined
  return () => (storage ??= findStorage(read))
}
const getBrowserStorage = findOnce(() => localStorage)
const getTabStorage = findOnce(() => sessionStorage)

const openStore = (id: string, getStorage = getBrowserStorage): SyncStore => {
  // The closing slash keeps ids apart that begin alike: clearing `a` leaves `veltra/ab/` alone.
  const prefix = `veltra/${id}/`
  return {
    getItem: key => getStorage().getItem(prefix + key),
    setItem: (key, value) => getStorage().setItem(prefix + key, value),
    removeItem: key => getStorage().removeItem(prefix + key),
    clear: () => {
      const all = getStorage()
      // Gathers all keys before removing one, since each removal may shift the indexes and a key
      // would be skipped.
      const keys = Array.from({ length: all.length }, (_, index) => all.key(index))
      keys.forEach(key => key?.startsWith(prefix) && all.removeItem(key))
    },
  }
}

/** A store of its own for each id: clearing one leaves the others alone. */
export const openSyncStore = (id: string): KeepingStore => keepRefused(openStore(id))

/**
 * The `async` functions turn a throw from the browser, such as for a full storage, into a rejected
 * promise.
 */
const openAsyncStore = (id: string, getStorage?: () => BrowserStorage): AsyncStore => {
  const store = openStore(id, getStorage)
  return {
    getItem: async key => store.getItem(key),
    setItem: async (key, value) => store.setItem(key, value),
    removeItem: async key => store.removeItem(key),
  }
}

export const deviceStorage = {
  async: openAsyncStore('async'),
  tab: openAsyncStore('tab', getTabStorage),
  sync: openSyncStore('sync'),
}
