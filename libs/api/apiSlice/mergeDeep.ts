import { isPlainRecord } from '../payload'

/**
 * Lays one record over another at every depth. Whatever isn't a record, lists too, replaces what was there, and what has
 * no change stays the same object, so that nothing draws anew for it.
 */
export const mergeDeep = <Value extends object>(held: Value | null, incoming: Value): Value => {
  const merged: Record<string, unknown> = { ...held }
  for (const [key, value] of Object.entries(incoming)) {
    const before = merged[key]
    merged[key] = isPlainRecord(before) && isPlainRecord(value) ? mergeDeep(before, value) : value
  }
  return merged as Value
}
