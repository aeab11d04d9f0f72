import type { FuturesSortBy, SpotSortBy } from '@veltra/market-data/homeFilters/filters'

// By what each tab can be sorted, in the order of the buttons.

export const SPOT_MARGIN_SORT_BY: readonly SpotSortBy[] = [
  'volume',
  'last24HrChange',
  'price',
  'ticker',
  'listDate',
  'historicalVolatility',
]
export const FAVORITES_SORT_BY = SPOT_MARGIN_SORT_BY
export const FAVORITES_WITH_FUTURES_SORT_BY: readonly SpotSortBy[] = [
  'volume',
  'last24HrChange',
  'price',
  'ticker',
]
export const FUTURES_SORT_BY: readonly FuturesSortBy[] = ['volume', 'last24HrChange', 'markPrice', 'ticker']
