import { sortBy } from 'es-toolkit/array'
import { asyncScheduler, delayWhen, filter, map, mergeMap, of, timer, type SchedulerLike } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, toActionStream, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { assetPairsByNameSelector } from '../assets/selectors'
import { EMPTY_ARRAY } from '../collections'
import { mapFuturesInstrumentsSelector } from '../futures'
import * as filterActions from '../homeFilters/actions'
import * as filters from '../homeFilters/reducer'
import { tickersService } from '../tickers/service'
import { TradeType, type TickerMap } from '../tickers/Ticker'
import * as actions from './actions'
import { changeBookmarks } from './changeBookmarks'
import { assetPairsSelector, bookmarkedSymbolsSelector } from './reducer'
import { favoritesSortBySelector, favoritesTimePeriodFilterSelector } from './selectors'
import { sortMarkets, type MarketFacts } from './sortMarkets'

export const DEFAULT_SPOT_FAVORITES_PAIRS: readonly string[] = ['XBTUSD', 'ETHUSD']

interface Sources {
  getAllTickers: () => TickerMap
  scheduler?: SchedulerLike
}

/**
 * Keep the market lists in the order that the user has chosen. The order is worked out when a list or the choice changes;
 * moving prices alone never move a row.
 */
export const createAssetsCollectionEffects = ({
  getAllTickers,
  scheduler = asyncScheduler,
}: Sources): readonly Effect[] => {
  const getFacts = (state: RootState): MarketFacts => ({
    pairs: assetPairsByNameSelector(state),
    instruments: mapFuturesInstrumentsSelector(state),
    tickers: getAllTickers(),
    appQuote: quoteSelector(state),
  })

  const storeBookmarkPairs$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(
        actions.setAssetPairsBookmark.type,
        actions.addAssetPairBookmark.type,
        actions.removeAssetPairBookmark.type,
        actions.addFutureToBookmarks.type,
        actions.removeFutureFromBookmarks.type,
        filterActions.setFavoritesSortBy.type,
        filterActions.setFavoritesSortByDirection.type,
        filterActions.setFavoritesTimePeriodFilter.type,
      ),
      map(action => {
        const state = state$.value
        const bookmarks = changeBookmarks(bookmarkedSymbolsSelector(state), action)
        const order = {
          sortBy: favoritesSortBySelector(state),
          direction: filters.favoritesSortByDirectionSelector(state),
          period: favoritesTimePeriodFilterSelector(state),
        }
        const sorted = sortMarkets(bookmarks, order, getFacts(state)) ?? EMPTY_ARRAY
        // A favourite that can't be ranked is kept all the same, behind the others.
        const others = sortBy(
          bookmarks.filter(bookmark => !sorted.includes(bookmark)),
          ['type'],
        )
        return actions.storeBookmarksPairs([...sorted, ...others])
      }),
    )

  const storeSpotMarginPairs$: Effect = (action$, state$) =>
    action$.pipe(
      ofType<typeof actions.setSpotMarginAssetPairs | string>(
        actions.setSpotMarginAssetPairs,
        filterActions.setSpotMarginSortBy.type,
        filterActions.setSpotMarginSortByDirection.type,
        filterActions.setSpotMarginTimePeriodFilter.type,
      ),
      map(action => ({ action, state: state$.value })),
      // A list that is there already shows first that it is being ordered.
      delayWhen(({ action }) =>
        action.type === actions.setSpotMarginAssetPairs.type ? of(0) : timer(0, scheduler),
      ),
      mergeMap(({ action, state }) => {
        const ids =
          action.type === actions.setSpotMarginAssetPairs.type
            ? (action.payload as readonly string[])
            : assetPairsSelector(state)
        const order = {
          sortBy: filters.spotMarginSortBySelector(state),
          direction: filters.spotMarginSortByDirectionSelector(state),
          period: filters.spotMarginTimePeriodFilterSelector(state),
        }
        const markets = ids.map(symbol => ({ symbol, type: TradeType.Spot }))
        const sorted = sortMarkets(markets, order, getFacts(state))
        return toActionStream(sorted && actions.storeSpotMarginAssetPairs(sorted.map(({ symbol }) => symbol)))
      }),
    )

  const handleLoadingSpotMarginPairs$: Effect = action$ =>
    action$.pipe(
      ofType(
        filterActions.setSpotMarginSortBy.type,
        filterActions.setSpotMarginSortByDirection.type,
        filterActions.setSpotMarginTimePeriodFilter.type,
      ),
      map(() => actions.setIsPreparingMarketsSortOrder({ isPreparingAssetPairsOrder: true })),
    )

  /** Gives a new user something to look at. Those who are signed in have favourites among their preferences. */
  const initFavoritePairs$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(actions.initAssetPairsBookmark),
      filter(() => {
        const state = state$.value
        const hasFavourites = state.app.isInitialAssetPairsSet || bookmarkedSymbolsSelector(state).length > 0
        return !isAuthenticatedSelector(state) && !hasFavourites
      }),
      map(() => actions.setAssetPairsBookmark({ spot: DEFAULT_SPOT_FAVORITES_PAIRS, futures: EMPTY_ARRAY })),
    )

  return [storeBookmarkPairs$, storeSpotMarginPairs$, handleLoadingSpotMarginPairs$, initFavoritePairs$]
}

export const assetsCollectionEffects = createAssetsCollectionEffects({
  getAllTickers: () => tickersService.getAllTickers(),
})
