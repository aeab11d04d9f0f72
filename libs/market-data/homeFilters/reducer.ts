/*
 * Holds the filters and sorting of the home tabs, starting from defaults that are kept per tab.
 * Setter actions hand their one-field patch to storePayload, and a reset spreads the defaults of a
 * single tab over the state. The result is wrapped in a persisting reducer, which is given checks
 * for the sort orders and the quote lists. The selectors at the end read single fields.
 */
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { isListOf, isOneOf, isText } from '@veltra/framework/kinds'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import type { RootState } from '@veltra/framework/state'
import * as actions from './actions'
import type { HomeFiltersState, HomeTabId, SpotSortBy } from './filters'

declare module '@veltra/framework/state' {
  interface RootState {
    homeFilters: HomeFiltersState & PersistRecord
  }
}

/**
 * A reset puts back the very same empty array, so a selector compared by reference sees no change
 * if no quotes were chosen.
 */
const FAVORITES_DEFAULTS = {
  favoritesSortBy: 'volume',
  favoritesSortByDirection: 'desc',
  favoritesProductFilter: 'all',
  favoritesTimePeriodFilter: '24h',
  favoritesQuoteCurrenciesFilter: EMPTY_ARRAY,
} as const
const SPOT_MARGIN_DEFAULTS = {
  spotMarginSortBy: 'volume',
  spotMarginSortByDirection: 'desc',
  spotMarginProductFilter: 'all',
  spotMarginTimePeriodFilter: '24h',
  spotMarginQuoteCurrenciesFilter: EMPTY_ARRAY,
} as const
const FUTURES_DEFAULTS = {
  futuresSortBy: 'volume',
  futuresSortByDirection: 'desc',
  futuresMaturityFilter: 'all',
} as const

/**
 * Resetting 'Futures' restores its three fields and leaves a favoritesSortBy of 'price' alone. A
 * field missing from its tab's defaults would survive the reset.
 */
const DEFAULTS_BY_TAB: Record<HomeTabId, Partial<HomeFiltersState>> = {
  Favorites: FAVORITES_DEFAULTS,
  SpotMargin: SPOT_MARGIN_DEFAULTS,
  Futures: FUTURES_DEFAULTS,
}

/**
 * Its keys also serve as the whitelist for persisting, so a field without a default here would not
 * be on that list.
 */
const INITIAL_STATE: HomeFiltersState = Object.freeze({
  ...FAVORITES_DEFAULTS,
  ...SPOT_MARGIN_DEFAULTS,
  ...FUTURES_DEFAULTS,
})

/**
 * Every other export of the actions module is registered as a setter, so an action with another
 * kind of payload has to be picked out here by name.
 */
const { resetFilters, ...setters } = actions

const reducer = createReducer<HomeFiltersState>(INITIAL_STATE, on => [
  ...Object.values(setters).map(setter => on(setter, storePayload)),
  on(resetFilters, (state, { payload }) => ({ ...state, ...DEFAULTS_BY_TAB[payload.tabId] })),
])

/**
 * Types are gone at run time, so the members of SpotSortBy are repeated here. A new sort order has
 * to be added in both places to pass the check.
 */
const isSpotSortBy = isOneOf<SpotSortBy>(
  'volume',
  'last24HrChange',
  'price',
  'ticker',
  'listDate',
  'historicalVolatility',
)

export const homeFiltersReducer = persistReducer<HomeFiltersState>(
  {
    key: 'HomeFiltersReducer',
    whitelist: Object.keys(INITIAL_STATE) as (keyof HomeFiltersState)[],
    kinds: {
      // Nothing can be sorted by another one.
      favoritesSortBy: isSpotSortBy,
      spotMarginSortBy: isSpotSortBy,
      futuresSortBy: isOneOf('volume', 'last24HrChange', 'markPrice', 'ticker'),
      favoritesQuoteCurrenciesFilter: isListOf(isText),
      spotMarginQuoteCurrenciesFilter: isListOf(isText),
    },
  },
  reducer,
)

export const favoritesSortByDirectionSelector = ({ homeFilters }: RootState) =>
  homeFilters.favoritesSortByDirection
export const favoritesQuoteCurrenciesSelector = ({ homeFilters }: RootState) =>
  homeFilters.favoritesQuoteCurrenciesFilter
export const spotMarginSortBySelector = ({ homeFilters }: RootState) => homeFilters.spotMarginSortBy
export const spotMarginSortByDirectionSelector = ({ homeFilters }: RootState) =>
  homeFilters.spotMarginSortByDirection
export const spotMarginProductFilterSelector = ({ homeFilters }: RootState) =>
  homeFilters.spotMarginProductFilter
export const spotMarginTimePeriodFilterSelector = ({ homeFilters }: RootState) =>
  homeFilters.spotMarginTimePeriodFilter
export const spotMarginQuoteCurrenciesSelector = ({ homeFilters }: RootState) =>
  homeFilters.spotMarginQuoteCurrenciesFilter
export const futuresSortBySelector = ({ homeFilters }: RootState) => homeFilters.futuresSortBy
export const futuresSortByDirectionSelector = ({ homeFilters }: RootState) =>
  homeFilters.futuresSortByDirection
export const futuresMaturityFilterSelector = ({ homeFilters }: RootState) => homeFilters.futuresMaturityFilter
