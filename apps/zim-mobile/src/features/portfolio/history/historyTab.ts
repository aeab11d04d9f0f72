import type { ReactElement } from 'react'

/** One of the lists of the history, with what loads it. */
export interface HistoryTab<Item = unknown> {
  items: readonly Item[]
  /** The first page is on its way. */
  isLoading: boolean
  isLoadingMore: boolean
  canLoadMore: boolean
  /** Nothing has arrived so far. */
  loadingFirstTime: boolean
  /** The newest entries could not be loaded. */
  hasFailed: boolean
  hasMoreFailed: boolean
  isRefreshing: boolean
  fetchData(): void
  loadMore(): void
  /** Shows all again. */
  resetFilters(): void
  filterCount: number
  // Methods, so that the screen can hold a list of any kind of row.
  renderItem(info: { item: Item; index: number }): ReactElement
  keyExtractor(item: Item): string
}
