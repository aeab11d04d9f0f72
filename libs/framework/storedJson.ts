import type { Kind } from './kinds'
import { syncStorageService } from './storage'

/**
 * A value that outlasts the page, as JSON. All tabs of a browser read the same one, so read it anew for each change. What another
 * release or a cut-off text has left there counts as nothing.
 */
export const createStoredJson = <Value>(key: string, isKind: Kind<Value>, nothing: Value) => ({
  read: (): Value => {
    try {
      const value = JSON.parse(syncStorageService.getString(key) ?? 'null') as Value
      return isKind(value) ? value : nothing
    } catch {
      return nothing
    }
  },
  write: (value: Value) => syncStorageService.set(key, JSON.stringify(value)),
  remove: () => syncStorageService.delete(key),
})
