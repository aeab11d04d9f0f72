import { errorReporting } from './errorReporting'
import type { SyncStore } from './storage'

export interface KeepingStore extends SyncStore {
  /** Whether a value is lost when the app is closed. */
  isRefused(key: string): boolean
}

/**
 * A device that is full refuses to write. That must not stop the app: the failure is recorded, and what could not be stored
 * holds until the app is closed.
 */
export const keepRefused = (store: SyncStore): KeepingStore => {
  const refused = new Map<string, string>()
  return {
    isRefused: key => refused.has(key),
    getItem: key => refused.get(key) ?? store.getItem(key),
    setItem: (key, value) => {
      refused.delete(key)
      try {
        store.setItem(key, value)
      } catch (error) {
        refused.set(key, value)
        errorReporting.captureException(error)
      }
    },
    removeItem: key => {
      refused.delete(key)
      store.removeItem(key)
    },
    clear: () => {
      refused.clear()
      store.clear()
    },
  }
}
