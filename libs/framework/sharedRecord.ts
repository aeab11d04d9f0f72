import { omit, pick } from 'es-toolkit/object'
import { isEmptyObject, isEqual, isPlainObject } from 'es-toolkit/predicate'
import { errorReporting } from '@veltra/platform/errorReporting'
import { sessionChange$ } from './session'
import type { AsyncStorage } from './storage'
import { storedSession } from './storedSession'

type Values<Value> = Readonly<Record<string, Value>>

/** A slice's record as it is stored: each field is a text of its own. */
type Fields = Values<string>

/** What another tab has made of fields, and what this one knew of them. */
export type News = Values<{ readonly before?: string; readonly now?: string }>

type Merge<Value> = (before: Value | undefined, here: Value, others: Value | undefined) => Value

/** Puts what has changed here since `before` into what others have made of it. */
const mergeValues = <Value>(
  [before, here, others]: readonly [Values<Value>, Values<Value>, Values<Value>],
  mergeBoth: Merge<Value> = (_before, value) => value,
) => {
  const merged: Record<string, Value> = { ...others }
  for (const name of Object.keys({ ...before, ...here })) {
    const value = here[name]
    if (isEqual(before[name], value)) continue
    if (value === undefined) delete merged[name]
    else if (isEqual(before[name], others[name])) merged[name] = value
    else merged[name] = mergeBoth(before[name], value, others[name])
  }
  return merged
}

/**
 * A field may hold one entry for each order or market: those that were not touched here are as others have left them. What
 * this tab has never read or written has its first value here, which takes the place of nobody's choice.
 */
export const mergeField: Merge<string> = (before, here, others = '{}') => {
  const read = (text: string) => JSON.parse(text) as Values<unknown>
  const values = [read(before ?? '{}'), read(here), read(others)] as const
  if (values.every(isPlainObject)) return JSON.stringify(mergeValues(values))
  return before === undefined ? others : here
}

/** Nothing for what is no record, such as a text that was cut off. */
export const parseRecord = (text: string | null): Fields => {
  try {
    const record: unknown = JSON.parse(text ?? '{}')
    return isPlainObject(record) ? (record as Fields) : {}
  } catch {
    return {}
  }
}

/** Of the shape that the fields have. */
export const versionOf = ({ _persist = '' }: Fields) => {
  const { version } = parseRecord(_persist) as { version?: unknown }
  return typeof version === 'number' ? version : -Infinity
}

const isOfAnotherUser = () => storedSession.isThere() && storedSession.isReplaced()

/**
 * All tabs of a browser write the same records, each from its own memory. So a tab writes only what has changed in it, and
 * learns what the others have written.
 */
export const shareRecord = (storage: AsyncStorage, storageKey: string) => {
  /** The record as this tab has read or written it last. */
  let held: Fields | undefined

  /** Another tab may sleep, and with it what it has stored of the user who leaves. */
  const dropOthers = async () => {
    if (!held || isOfAnotherUser()) return
    // An empty record would pass for one of the first release.
    if (isEmptyObject(held)) return storage.removeItem(storageKey)
    const own = JSON.stringify(held)
    if ((await storage.getItem(storageKey)) !== own) await storage.setItem(storageKey, own)
  }
  sessionChange$.subscribe(() => void dropOthers().catch(errorReporting.captureException))

  return {
    getItem: async (key: string) => {
      const text = await storage.getItem(key)
      held = parseRecord(text)
      return text
    },
    setItem: async (key: string, text: string) => {
      if (isOfAnotherUser()) return
      const here = parseRecord(text)
      const stored = await storage.getItem(key)
      const others = parseRecord(stored)
      // A tab that was opened before a release would mix its fields into the new ones.
      if (versionOf(here) < versionOf(others)) return
      const isSameVersion = versionOf(here) === versionOf(others)
      const merged = isSameVersion
        ? JSON.stringify(mergeValues([held ?? {}, here, others], mergeField))
        : text
      if (merged !== stored) await storage.setItem(key, merged)
      // What a full device refuses is still to be written, and what lies there is no news.
      held = here
    },
    removeItem: (key: string) => storage.removeItem(key),
    /** What other tabs have made of these fields since. It is told once. */
    readNews: async (fields: readonly string[]): Promise<News> => {
      const stored = parseRecord(await storage.getItem(storageKey))
      if (!held || versionOf(held) !== versionOf(stored) || isOfAnotherUser()) return {}
      const known = held
      const changed = fields.filter(field => known[field] !== stored[field])
      held = { ...omit(known, changed), ...pick(stored, changed) }
      return Object.fromEntries(changed.map(field => [field, { before: known[field], now: stored[field] }]))
    },
  }
}
