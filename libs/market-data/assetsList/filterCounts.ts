/*
 * Counts the filter choices that differ from the defaults for each of the three market lists. All
 * three selectors end in countFilters, whose default arguments stand for the choices that a list
 * doesn't have.
 */
import { createSelector } from 'reselect'
import * as filters from '../homeFilters/reducer'
import {
  favoritesProductFilterSelector,
  favoritesSortBySelector,
  favoritesTimePeriodFilterSelector,
} from './selectors'

/** The number of choices that differ from the defaults, as the label of a filter button; empty for none. */
const countFilters = (
  sortBy: string,
  direction: string,
  product = 'all',
  period = '24h',
  quotes: readonly string[] = [],
) => {
  // Sort key and direction together make one change. Price ascending with the quote USD, all else
  // at its default, gives "2".
  const changes = [
    sortBy !== 'volume' || direction !== 'desc',
    product !== 'all',
    period !== '24h',
    quotes.length > 0,
  ]
  return String(changes.filter(Boolean).length || '')
}

/**
 * Counts the choices in force and not the stored ones: while futures are allowed the period reads
 * as 24h and adds nothing.
 */
export const favoritesFiltersCountSelector = createSelector(
  [
    favoritesSortBySelector,
    filters.favoritesSortByDirectionSelector,
    favoritesProductFilterSelector,
    favoritesTimePeriodFilterSelector,
    filters.favoritesQuoteCurrenciesSelector,
  ],
  countFilters,
)
export const spotMarginFiltersCountSelector = createSelector(
  [
    filters.spotMarginSortBySelector,
    filters.spotMarginSortByDirectionSelector,
    filters.spotMarginProductFilterSelector,
    filters.spotMarginTimePeriodFilterSelector,
    filters.spotMarginQuoteCurrenciesSelector,
  ],
  countFilters,
)
/**
 * The maturity takes the place of the product, so "all" counts as unchanged here too.
 */
export const futuresFilterCountSelector = createSelector(
  [
    filters.futuresSortBySelector,
    filters.futuresSortByDirectionSelector,
    filters.futuresMaturityFilterSelector,
  ],
  (sortBy, direction, maturity) => countFilters(sortBy, direction, maturity),
)
