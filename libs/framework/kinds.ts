import { pickBy } from 'es-toolkit/object'
import { isPlainObject } from 'es-toolkit/predicate'

/**
 * Tells whether a value that comes from outside, such as one that an earlier release has stored, is what the type says. One
 * that would refuse a value of the type does not compile.
 */
export type Kind<Value> = (value: Value) => boolean

export const isText: Kind<string> = (value: unknown) => typeof value === 'string'
export const isFlag: Kind<boolean> = (value: unknown) => typeof value === 'boolean'
export const isNumber: Kind<number> = (value: unknown) => Number.isFinite(value)

export const isOneOf =
  <Value>(...values: readonly Value[]): Kind<Value> =>
  value =>
    values.includes(value)

export const isOptional =
  <Value>(isKind: Kind<Value>): Kind<Value | null | undefined> =>
  value =>
    value === undefined || value === null || isKind(value)

export const isListOf =
  <Item>(isItem: Kind<Item>): Kind<readonly Item[]> =>
  (value: unknown) =>
    Array.isArray(value) && value.every(item => isItem(item as Item))

/** A value under each name, such as one for each market. */
export const isRecordOf =
  <Entry>(isEntry: Kind<Entry>): Kind<Readonly<Record<string, Entry>>> =>
  (value: unknown) =>
    isPlainObject(value) && Object.values(value).every(entry => isEntry(entry as Entry))

/** What is left of a record without the entries that are something else. */
export const pickEntries = <Entry>(record: unknown, isEntry: Kind<Entry>) =>
  (isPlainObject(record) ? pickBy(record, isEntry as Kind<unknown>) : {}) as Record<string, Entry>

/** An object with at least these fields. */
export const hasFields =
  <Value extends object>(fields: { readonly [Name in keyof Value]: Kind<Value[Name]> }): Kind<Value> =>
  (value: unknown) =>
    isPlainObject(value) &&
    Object.keys(fields).every(name => fields[name as keyof Value]((value as Value)[name as keyof Value]))

const getKind = (value: unknown) =>
  Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value

/**
 * Whether a value could stand in place of a known one: a text for a text, a list for a list, and so within them. What is
 * absent so far tells nothing.
 */
export const isLike =
  (known: unknown): Kind<unknown> =>
  value => {
    if (known === undefined || known === null) return true
    if (getKind(known) !== getKind(value)) return false
    if (Array.isArray(known)) return known.length === 0 || (value as unknown[]).every(isLike(known[0]))
    if (!isPlainObject(known)) return true
    const fields = value as Record<string, unknown>
    return Object.entries(known).every(([name, field]) => !(name in fields) || isLike(field)(fields[name]))
  }
