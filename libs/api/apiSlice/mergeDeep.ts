const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Lays one record over another at every depth. Whatever isn't a record, lists too, replaces what was there. */
export const mergeDeep = <Value extends object>(held: Value | null, incoming: Value): Value => {
  const merged: Record<string, unknown> = { ...held }
  for (const [key, value] of Object.entries(incoming)) {
    const before = merged[key]
    merged[key] = isRecord(before) && isRecord(value) ? mergeDeep(before, value) : value
  }
  return merged as Value
}
