/** One empty list for all, so that "nothing" never looks new to what compares by identity. */
export const EMPTY_ARRAY: readonly never[] = Object.freeze([])

export type SortDirection = 'asc' | 'desc'
