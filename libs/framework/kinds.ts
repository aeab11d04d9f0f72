import { isPlainObject } from 'es-toolkit/predicate'

/** Whether a value that comes from outside, such as one that an earlier release has stored, can be worked with. */
export type Kind = (value: unknown) => boolean

export const isText: Kind = value => typeof value === 'string'
export const isFlag: Kind = value => typeof value === 'boolean'
export const isNumber: Kind = value => Number.isFinite(value)

export const isOneOf =
  (...values: readonly unknown[]): Kind =>
  value =>
    values.includes(value)

export const isOptional =
  (isKind: Kind): Kind =>
  value =>
    value === undefined || value === null || isKind(value)

export const isListOf =
  (isItem: Kind): Kind =>
  value =>
    Array.isArray(value) && value.every(isItem)

/** A value under each name, such as one for each market. */
export const isRecordOf =
  (isEntry: Kind): Kind =>
  value =>
    isPlainObject(value) && Object.values(value as object).every(isEntry)

/** An object with at least these fields. */
export const hasFields =
  (fields: Readonly<Record<string, Kind>>): Kind =>
  value =>
    isPlainObject(value) &&
    Object.entries(fields).every(([name, isField]) => isField((value as Record<string, unknown>)[name]))

const getKind = (value: unknown) =>
  Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value

/**
 * Whether a value could stand in place of a known one: a text for a text, a list for a list, and so within them. What is
 * absent so far tells nothing.
 */
export const isLike =
  (known: unknown): Kind =>
  value => {
    if (known === undefined || known === null) return true
    if (getKind(known) !== getKind(value)) return false
    if (Array.isArray(known)) return known.length === 0 || (value as unknown[]).every(isLike(known[0]))
    if (!isPlainObject(known)) return true
    const fields = value as Record<string, unknown>
    return Object.entries(known as object).every(
      ([name, field]) => !(name in fields) || isLike(field)(fields[name]),
    )
  }
