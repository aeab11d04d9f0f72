import { mapValues, pickBy } from 'es-toolkit/object'
import { isEmptyObject } from 'es-toolkit/predicate'
import type { Reducer } from 'redux'
import {
  createMigrate,
  persistReducer as persistSlice,
  type PersistConfig,
  type Storage,
} from 'redux-persist'
import type { Action } from './createAction'
import { asyncStorageService } from './storage'

export { createMigrate }

export interface PersistRecord {
  _persist?: { version: number; rehydrated: boolean }
}

const hasRecord = (part: unknown) => !!(part as PersistRecord | undefined)?._persist

export interface PersistConfiguration<State> {
  /** The storage key of the slice's record. */
  key: string
  /** The only fields that are written; an empty list stores none. */
  whitelist: readonly (keyof State & string)[]
  version?: number
  migrate?: ReturnType<typeof createMigrate>
  transforms?: PersistConfig<State>['transforms']
  storage?: Storage
  /** Milliseconds after which the slice starts without its stored values, 20 s if absent; 0 waits without limit. */
  timeout?: number
  /** Milliseconds between two writes of a field. */
  throttle?: number
}

/** Older versions wrote fields that a slice no longer stores. Migrations read them; the slice must not get them back. */
const takeListedFields =
  (whitelist: readonly string[]) =>
  <State extends object>(stored: State, original: State, reduced: State): State => {
    const isUntouched = (field: keyof State) => original[field] === reduced[field]
    const fields = Object.entries(stored).filter(
      ([field]) => whitelist.includes(field) && isUntouched(field as keyof State),
    )
    return { ...reduced, ...Object.fromEntries(fields) }
  }

export const persistReducer = <State extends object>(
  { storage = asyncStorageService, timeout = 20_000, ...configuration }: PersistConfiguration<State>,
  reducer: (state: State | undefined, action: Action) => State,
) => {
  // A slice that was reset carries only its persistence record, and starts again from its initial values.
  const reduceRest = (state: State | undefined, action: Action) =>
    reducer(state && Object.keys(state).length > 0 ? state : undefined, action)

  return persistSlice<State, Action>(
    {
      ...configuration,
      whitelist: [...configuration.whitelist],
      storage,
      timeout,
      stateReconciler: takeListedFields(configuration.whitelist) as never,
    },
    reduceRest,
  ) as unknown as Reducer<State & PersistRecord, Action>
}

/**
 * The state from which a slice starts anew, as at a sign-out. A persisted slice keeps its persistence record, so that
 * its new values overwrite the stored ones instead of being overwritten by them; so does each persisted part of a slice.
 */
export const resetSlice = <Slice extends object>(slice: Slice | undefined): Slice | undefined => {
  const { _persist } = (slice ?? {}) as PersistRecord
  if (_persist) return { _persist } as Slice
  const parts = pickBy((slice ?? {}) as Record<string, unknown>, hasRecord)
  return isEmptyObject(parts) ? undefined : (mapValues(parts, part => resetSlice(part as object)) as Slice)
}
