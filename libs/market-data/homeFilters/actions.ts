/*
 * Makes the actions that change the filters and sorting of the home market lists. One factory
 * builds the setters, each tied to one field of the state, and the payload is a patch with just
 * that field, such as { futuresSortBy: 'ticker' }. One handler in the reducer can therefore serve
 * all setters, whichever field they name. Resetting is different: its payload is a tab id, which
 * the reducer uses to look up the defaults of that tab.
 */
import { createAction } from '@veltra/framework/createAction'
import type { HomeFiltersState, HomeTabId } from './filters'

/**
 * The field's type decides which values the setter takes. The cast is needed because TypeScript
 * widens an object with a computed generic key to a string index.
 */
const createSetter = <Type extends string, Field extends keyof HomeFiltersState>(type: Type, field: Field) =>
  createAction(
    type,
    (value: HomeFiltersState[Field]) => ({ [field]: value }) as Pick<HomeFiltersState, Field>,
  )

export const setFavoritesSortBy = createSetter('HOME_FILTERS/SET_FAVORITES_SORT_BY', 'favoritesSortBy')
export const setFavoritesSortByDirection = createSetter(
  'HOME_FILTERS/SET_FAVORITES_SORT_BY_DIRECTION',
  'favoritesSortByDirection',
)
export const setFavoritesProductFilter = createSetter(
  'HOME_FILTERS/SET_FAVORITES_PRODUCT_FILTER',
  'favoritesProductFilter',
)
export const setFavoritesTimePeriodFilter = createSetter(
  'HOME_FILTERS/SET_FAVORITES_TIME_PERIOD_FILTER',
  'favoritesTimePeriodFilter',
)
export const setFavoritesQuoteCurrencies = createSetter(
  'HOME_FILTERS/SET_FAVORITES_QUOTE_CURRENCIES_FILTER',
  'favoritesQuoteCurrenciesFilter',
)
export const setSpotMarginSortBy = createSetter('HOME_FILTERS/SET_SPOT_MARGIN_SORT_BY', 'spotMarginSortBy')
export const setSpotMarginSortByDirection = createSetter(
  'HOME_FILTERS/SET_SPOT_MARGIN_SORT_BY_DIRECTION',
  'spotMarginSortByDirection',
)
export const setSpotMarginProductFilter = createSetter(
  'HOME_FILTERS/SET_SPOT_MARGIN_PRODUCT_FILTER',
  'spotMarginProductFilter',
)
export const setSpotMarginTimePeriodFilter = createSetter(
  'HOME_FILTERS/SET_SPOT_MARGIN_TIME_PERIOD_FILTER',
  'spotMarginTimePeriodFilter',
)
export const setSpotMarginQuoteCurrencies = createSetter(
  'HOME_FILTERS/SET_SPOT_MARGIN_QUOTE_CURRENCIES_FILTER',
  'spotMarginQuoteCurrenciesFilter',
)
export const setFuturesSortBy = createSetter('HOME_FILTERS/SET_FUTURES_SORT_BY', 'futuresSortBy')
export const setFuturesSortByDirection = createSetter(
  'HOME_FILTERS/SET_FUTURES_SORT_BY_DIRECTION',
  'futuresSortByDirection',
)
export const setFuturesMaturityFilter = createSetter(
  'HOME_FILTERS/SET_FUTURES_MATURITY_FILTER',
  'futuresMaturityFilter',
)
export const resetFilters = createAction('HOME_FILTERS/RESET_FILTERS', (tabId: HomeTabId) => ({ tabId }))
