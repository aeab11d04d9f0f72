/*
 * Key-value stores on SQLite, with a database of its own for each id. Synchronous stores go
 * through `keepRefused`, while asynchronous ones hand a failed call to whoever awaits it.
 */
import { SQLiteStorage } from 'expo-sqlite/kv-store'
import { keepRefused, type KeepingStore } from './keepRefused'

export type SyncStore = {
  getItem(key: string): string | null
  setItem(key: string, value: string): void
  removeItem(key: string): void
  clear(): void
}

export type AsyncStore = {
  getItem(key: string): Promise<string | null>
  setItem(key: string, value: string): Promise<void>
  removeItem(key: string): Promise<void>
}

/** A store of its own for each id: clearing one leaves the others alone. */
export const openSyncStore = (id: string): KeepingStore => {
  const store = new SQLiteStorage(`veltra-${id}`)
  return keepRefused({
    getItem: key => store.getItemSync(key),
    setItem: (key, value) => store.setItemSync(key, value),
    // `void` drops the result of the call, as `SyncStore` promises none.
    removeItem: key => void store.removeItemSync(key),
    clear: () => void store.clearSync(),
  })
}

const openAsyncStore = (id: string): AsyncStore => {
  const store = new SQLiteStorage(`veltra-${id}`)
  return {
    getItem: key => store.getItemAsync(key),
    setItem: (key, value) => store.setItemAsync(key, value),
    removeItem: async key => void (await store.removeItemAsync(key)),
  }
}

/**
 * One store under two names: a key written through `tab` is also read, or overwritten, through
 * `async`.
 */
const asyncStore = openAsyncStore('async')

export const deviceStorage = {
  async: asyncStore,
  /** In browsers, which people share, it ends with the tab. */
  tab: asyncStore,
  sync: openSyncStore('sync'),
}
