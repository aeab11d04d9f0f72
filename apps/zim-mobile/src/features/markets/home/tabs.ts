import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'

/** The lists of markets, in the order of their tabs. */
export const SEARCH_TAB_TYPES = ['Favorites', 'SpotMargin', 'Futures'] as const satisfies readonly HomeTabId[]
