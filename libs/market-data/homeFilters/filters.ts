/*
 * Names the choices that the home market lists offer and the shape of the state that holds them.
 * The state is flat and tells the tabs apart by prefix, so an action can patch one field without
 * rebuilding a nested object.
 */
import type { SortDirection } from '../collections'

/** The periods over which the market lists can look back. */
export const HOME_TIME_PERIOD_FILTERS = ['1h', '24h', '3d', '1w', '1m', '3m', '6m', '1y', '2y', '5y'] as const

/**
 * Derived from the list above, so a period added there is accepted here too.
 */
export type HomeTimePeriod = (typeof HOME_TIME_PERIOD_FILTERS)[number]

export type SpotSortBy =
  'volume' | 'last24HrChange' | 'price' | 'ticker' | 'listDate' | 'historicalVolatility'
/**
 * Futures sort by 'markPrice' where spot markets sort by 'price', so values of the two kinds can't
 * be swapped freely.
 */
export type FuturesSortBy = 'volume' | 'last24HrChange' | 'markPrice' | 'ticker'
export type SpotProduct = 'all' | 'spotOnly' | 'marginOnly'
export type FavoritesProduct = SpotProduct | 'futuresOnly'
export type FuturesMaturity = 'all' | 'perpetuals' | 'fixed'

export type HomeTabId = 'Favorites' | 'SpotMargin' | 'Futures'

/** An empty list of quotes lets every quote pass. By name, "desc" is A to Z. */
export interface HomeFiltersState {
  readonly favoritesSortBy: SpotSortBy
  readonly favoritesSortByDirection: SortDirection
  readonly favoritesProductFilter: FavoritesProduct
  readonly favoritesTimePeriodFilter: HomeTimePeriod
  readonly favoritesQuoteCurrenciesFilter: readonly string[]
  readonly spotMarginSortBy: SpotSortBy
  readonly spotMarginSortByDirection: SortDirection
  readonly spotMarginProductFilter: SpotProduct
  readonly spotMarginTimePeriodFilter: HomeTimePeriod
  readonly spotMarginQuoteCurrenciesFilter: readonly string[]
  readonly futuresSortBy: FuturesSortBy
  readonly futuresSortByDirection: SortDirection
  readonly futuresMaturityFilter: FuturesMaturity
}
