import type { ReactElement } from 'react'
import type { Action } from '@veltra/framework/createAction'

/** Where a row stands among the others. */
export interface RowPlace {
  isFirst: boolean
  isLast: boolean
}

/** One of the lists of the history, with what loads it. */
export interface HistoryTab<Item extends { id: number | string } = { id: number | string }> {
  items: readonly Item[]
  /** Its first entries are still to come. */
  isAwaited: boolean
  /** The newest entries could not be loaded. */
  hasFailed: boolean
  isRefreshing: boolean
  fetchData(): void
  /** Loads the next page, if there is one. */
  loadMore?: Action
  /** Shows all again. */
  resetFilters(): void
  filterCount: number
  // A method, so that the screen can hold a list of any kind of row.
  renderItem(item: Item, place: RowPlace): ReactElement
}
