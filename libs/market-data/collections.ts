/**
 * The two directions in which a list can be sorted.
 */
export type SortDirection = 'asc' | 'desc'
