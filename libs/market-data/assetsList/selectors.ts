/*
 * Derives what the market lists show from the stored ids, the known pairs and futures and the
 * chosen filters. The stored choices for favourites first pass through selectors that replace
 * those which don't suit the user's access to futures; the sorting effects and the filter counts
 * read the same selectors, so all agree. Rows are filtered from lists already in order and are
 * never sorted here. A last selector decides when the favourites may be filled for the first time.
 */
import { keyBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { accountPreferencesLoadedSelector } from '@veltra/user-account/selectors'
import { assetPairsByNameSelector } from '../assets/selectors'
import {
  areFuturesReadySelector,
  hasFuturesInstrumentsLoadedSelector,
  isFuturesRestrictedSelector,
  mapFuturesInstrumentsSelector,
} from '../futures'
import * as filters from '../homeFilters/reducer'
import { GetQuoteCurrencies } from '../pairs/viewablePairs'
import { TradeType } from '../tickers/Ticker'
import { filterAssetPairs, filterBookmarks } from './filterMarkets'
import { assetPairsSelector, bookmarkedSymbolsSelector } from './reducer'

/**
 * Each call makes a selector with its own memo, so the lists for the two types don't push each
 * other out.
 */
const createBookmarksOfTypeSelector = (tradeType: TradeType) =>
  createSelector([bookmarkedSymbolsSelector], bookmarks =>
    bookmarks.filter(({ type }) => type === tradeType).map(({ symbol }) => symbol),
  )

/** The favourite pairs. */
export const bookmarkedSpotMarginSelector = createBookmarksOfTypeSelector(TradeType.Spot)
/**
 * The symbols of the favourite futures, in the order of the favourites.
 */
export const bookmarkedFuturesSelector = createBookmarksOfTypeSelector(TradeType.Futures)

/**
 * A lookup by symbol, built once per list, so that asking for many rows doesn't search the list
 * each time. If a symbol occurs twice, the later entry wins.
 */
export const bookmarkedSymbolsByNameSelector = createSelector([bookmarkedSymbolsSelector], bookmarks =>
  keyBy(bookmarks, ({ symbol }) => symbol),
)

/**
 * The lookup ignores the type, so it is checked here: a future under the same key doesn't count as
 * a favourite pair.
 */
export const isAssetPairBookmarkedSelector = (state: RootState, { assetPairId }: { assetPairId: string }) =>
  bookmarkedSymbolsByNameSelector(state)[assetPairId]?.type === TradeType.Spot

/**
 * Without an instrument the answer is false.
 */
export const isFutureBookmarkedSelector = (state: RootState, { instrument }: { instrument?: string }) =>
  !!instrument && bookmarkedSymbolsByNameSelector(state)[instrument]?.type === TradeType.Futures

// Favourites that may hold futures can be ordered only by what futures have too.

export const favoritesSortBySelector = createSelector(
  [isFuturesRestrictedSelector, ({ homeFilters }: RootState) => homeFilters.favoritesSortBy],
  (isRestricted, sortBy) =>
    !isRestricted && (sortBy === 'historicalVolatility' || sortBy === 'listDate') ? 'volume' : sortBy,
)
/**
 * The stored period counts only for users without futures. For the others it reads as 24h,
 * whatever was chosen, and the stored choice itself stays untouched.
 */
export const favoritesTimePeriodFilterSelector = createSelector(
  [isFuturesRestrictedSelector, ({ homeFilters }: RootState) => homeFilters.favoritesTimePeriodFilter],
  (isRestricted, period) => (isRestricted ? period : '24h'),
)
/**
 * For a restricted user "futuresOnly" would leave no row at all, because pairs fail that filter
 * and futures are barred, so it reads as "all".
 */
export const favoritesProductFilterSelector = createSelector(
  [isFuturesRestrictedSelector, ({ homeFilters }: RootState) => homeFilters.favoritesProductFilter],
  (isRestricted, product) => (isRestricted && product === 'futuresOnly' ? 'all' : product),
)

/**
 * Memoised so that the bundle stays the same object until one of its parts changes. A new object
 * on each call would make the row selectors below compute again every time.
 */
const futuresFactsSelector = createSelector(
  [isFuturesRestrictedSelector, hasFuturesInstrumentsLoadedSelector, mapFuturesInstrumentsSelector],
  (isRestricted, hasLoaded, instruments) => ({ isRestricted, hasLoaded, instruments }),
)

/** The rows of the favourites. */
export const bookmarkedAssetPairsSelector = createSelector(
  [
    bookmarkedSymbolsSelector,
    assetPairsByNameSelector,
    favoritesProductFilterSelector,
    filters.favoritesQuoteCurrenciesSelector,
    futuresFactsSelector,
  ],
  (bookmarks, pairs, product, quotes, futures) =>
    filterBookmarks(bookmarks, pairs, { product, quotes }, futures),
)
/**
 * Counts the rows after filtering, unlike the check for emptiness below.
 */
export const bookmarkedAssetPairsCountSelector = (state: RootState) =>
  bookmarkedAssetPairsSelector(state).length

/** Whether there is no favourite at all, whatever the filters hide. Those that the user can't see are none. */
export const bookmarkedAssetPairsIsEmptySelector = createSelector(
  [bookmarkedSymbolsSelector, assetPairsByNameSelector, futuresFactsSelector],
  (bookmarks, pairs, futures) =>
    filterBookmarks(bookmarks, pairs, { product: 'all', quotes: [] }, futures).length === 0,
)

/** The rows of the spot and margin markets. */
export const spotMarginAssetPairsSelector = createSelector(
  [
    assetPairsSelector,
    assetPairsByNameSelector,
    filters.spotMarginProductFilterSelector,
    filters.spotMarginQuoteCurrenciesSelector,
  ],
  (assetPairIds, pairs, product, quotes) => filterAssetPairs(assetPairIds, pairs, { product, quotes }),
)
/**
 * Looks at the stored ids before any filter, so filters that hide every row don't make the list
 * empty.
 */
export const assetPairsIsEmptySelector = (state: RootState) => assetPairsSelector(state).length === 0

/** The quotes that a filter can offer, in the order of their names. */
export const getQuoteCurrenciesSelector = createSelector([GetQuoteCurrencies], quotes =>
  Object.keys(quotes).toSorted((one, other) =>
    getCommonAssetName(one).localeCompare(getCommonAssetName(other)),
  ),
)

/** Whether this is the moment to fill the favourites for the first time. */
export const shouldInitFavoritesSelector = (state: RootState) => {
  // Never a second time, and not before it is settled who the user is and the tickers are there.
  if (state.app.isInitialAssetPairsSet || state.zimAuth.isAuthLoading || !tickersHasBeenInitialized(state)) {
    return false
  }
  // A signed-out user has no preferences to wait for. A signed-in one needs them loaded, and the
  // futures ready too unless they are restricted.
  if (!isAuthenticatedSelector(state)) return true
  return (
    accountPreferencesLoadedSelector(state) &&
    (isFuturesRestrictedSelector(state) || areFuturesReadySelector(state))
  )
}
