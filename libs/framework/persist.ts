import { once } from 'es-toolkit/function'
import { mapValues, pickBy } from 'es-toolkit/object'
import { isEmptyObject } from 'es-toolkit/predicate'
import type { Reducer } from 'redux'
import {
  createMigrate,
  persistReducer as persistSlice,
  type PersistConfig,
  type Storage,
} from 'redux-persist'
import { errorReporting } from '@veltra/platform/errorReporting'
import { hasOtherTabs } from '@veltra/platform/otherTabs'
import type { Action } from './createAction'
import { isLike, type Kind } from './kinds'
import { shareRecord } from './sharedRecord'
import { asyncStorageService } from './storage'
import { keepDrafts } from './tabDrafts'
import { addReader, isStoredElsewhere, mergeNews } from './tabNews'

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
  /** What a stored field has to be, where its first value doesn't tell: the items of a list that is empty at first. */
  kinds?: { readonly [Field in keyof State]?: Kind<State[Field]> }
  /** Fields that don't follow the other tabs of a browser. */
  ofThisTab?: readonly (keyof State & string)[]
  /** Nor do these, and a reload brings them back as this tab has left them. */
  drafts?: readonly (keyof State & string)[]
  version?: number
  migrate?: ReturnType<typeof createMigrate>
  transforms?: PersistConfig<State>['transforms']
  storage?: Storage
  /** Milliseconds after which the slice starts without its stored values, 20 s if absent; 0 waits without limit. */
  timeout?: number
  /** Milliseconds between two writes of a field. */
  throttle?: number
}

type Fields = Readonly<Record<string, unknown>>

/**
 * Older versions wrote fields that a slice no longer stores. Migrations read them; the slice must not get them back. Nor must
 * it get what today's code can't work with, which would fail at each start.
 */
const takeListedFields =
  <State extends object>({ whitelist, kinds }: PersistConfiguration<State>) =>
  (stored: Fields, original: State, reduced: State): State => {
    const isUsable = ([field, value]: [string, unknown]) => {
      const name = field as keyof State & string
      const isOfKind = (kinds?.[name] as Kind<unknown> | undefined) ?? isLike(reduced[name])
      return whitelist.includes(name) && original[name] === reduced[name] && isOfKind(value)
    }
    return { ...reduced, ...Object.fromEntries(Object.entries(stored).filter(isUsable)) }
  }

/** A storage of its own holds what belongs to this tab or session, or can be fetched again. */
const shareWithTabs = <State extends object>({
  key,
  whitelist,
  ofThisTab = [],
  drafts = [],
}: PersistConfiguration<State>) => {
  const record = shareRecord(asyncStorageService, `persist:${key}`)
  const shared = whitelist.filter(field => ![...ofThisTab, ...drafts].includes(field))
  addReader({ key, readNews: () => record.readNews(shared) })
  return drafts.length > 0 ? keepDrafts(record, drafts) : record
}

/** A full device refuses each write. */
const reportRefusal = once((error: Error) => errorReporting.captureException(error))

const records: { readonly key: string; readonly storage: Storage }[] = []

/** Takes the stored values of all slices away but of these. They are back with the next change, unless the app restarts. */
export const forgetRecords = (kept: readonly string[]) =>
  Promise.allSettled(
    records
      .filter(({ key }) => !kept.includes(key))
      .map(({ key, storage }) => storage.removeItem(`persist:${key}`)),
  )

export const persistReducer = <State extends object>(
  configuration: PersistConfiguration<State>,
  reducer: (state: State | undefined, action: Action) => State,
) => {
  const {
    kinds: _kinds,
    ofThisTab: _ofThisTab,
    drafts: _drafts,
    timeout = 20_000,
    ...options
  } = configuration
  const storage = options.storage ?? (hasOtherTabs ? shareWithTabs(configuration) : asyncStorageService)
  records.push({ key: options.key, storage })
  const take = takeListedFields(configuration)

  const reduceRest = (state: State | undefined, action: Action) => {
    if (state && isStoredElsewhere(action)) {
      const { key, news } = action.payload
      return key === options.key ? take(mergeNews(state as Fields, news), state, state) : state
    }
    // A slice that was reset carries only its persistence record, and starts again from its initial values.
    return reducer(state && Object.keys(state).length > 0 ? state : undefined, action)
  }

  return persistSlice<State, Action>(
    {
      ...options,
      whitelist: [...options.whitelist],
      storage,
      timeout,
      stateReconciler: take as never,
      writeFailHandler: reportRefusal,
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
