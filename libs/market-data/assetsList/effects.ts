/*
 * Turns changes of the favourites, of the spot and margin list and of the chosen order into
 * actions that store freshly ordered lists. Both ordering effects read the current state, collect
 * facts with getFacts and leave the order to sortMarkets, which gives undefined while the figures
 * it needs are unknown; each then falls back in its own way. The reducer takes the "preparing"
 * flag down whenever a list is stored, so the order of the emitted actions matters.
 */
import { sortBy } from 'es-toolkit/array'
import { asyncScheduler, delayWhen, EMPTY, map, mergeMap, of, timer, type SchedulerLike } from 'rxjs'
import { signalTickersInitialized } from '@veltra/api/apiSlice/actions/tickers'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { setPairs } from '../assets/actions'
import { assetPairsByNameSelector } from '../assets/selectors'
import { mapFuturesInstrumentsSelector } from '../futures'
import * as filterActions from '../homeFilters/actions'
import type { HomeTimePeriod } from '../homeFilters/filters'
import * as filters from '../homeFilters/reducer'
import { fetchVolatilityError, fetchVolumeError, storeVolatility, storeVolumeData } from '../markets/actions'
import {
  marketVolatilitiesForPeriodSelector,
  marketVolumeForPeriodSelector,
  volatilityErrorSelector,
  volumeErrorSelector,
} from '../markets/selectors'
import { tickersService } from '../tickers/service'
import { TradeType, type TickerMap } from '../tickers/Ticker'
import * as actions from './actions'
import { changeBookmarks } from './changeBookmarks'
import { assetPairsSelector, bookmarkedSymbolsSelector } from './reducer'
import { favoritesSortBySelector, favoritesTimePeriodFilterSelector } from './selectors'
import { sortMarkets, type MarketFacts } from './sortMarkets'

/**
 * Shared by two effects: an action added here both reorders the favourites and has the widgets
 * told again.
 */
const FAVORITES_CHANGES: readonly string[] = [
  setAssetPairsBookmark.type,
  actions.addAssetPairBookmark.type,
  actions.removeAssetPairBookmark.type,
  actions.addFutureToBookmarks.type,
  actions.removeFutureFromBookmarks.type,
  filterActions.setFavoritesSortBy.type,
  filterActions.setFavoritesSortByDirection.type,
  filterActions.setFavoritesTimePeriodFilter.type,
  filterActions.resetFilters.type,
]
/**
 * These raise the "preparing" flag at once, while the reordering that they also start waits for a
 * timer.
 */
const SPOT_MARGIN_ORDER_CHANGES: readonly string[] = [
  filterActions.setSpotMarginSortBy.type,
  filterActions.setSpotMarginSortByDirection.type,
  filterActions.setSpotMarginTimePeriodFilter.type,
]
/**
 * Arriving figures reorder both lists, which is how a list stored without its order gets it later.
 */
const NEW_FIGURES: readonly string[] = [storeVolumeData.type, storeVolatility.type]
const MISSING_FIGURES: readonly string[] = [fetchVolumeError.type, fetchVolatilityError.type]

/**
 * Names only the flag of the spot and margin list; the reducer keeps the favourites' flag as it
 * was.
 */
const showPreparing = (isPreparingAssetPairsOrder: boolean) =>
  actions.setIsPreparingMarketsSortOrder({ isPreparingAssetPairsOrder })

interface Sources {
  /**
   * A function and not a map, so that each ordering sees the tickers of that moment.
   */
  getAllTickers: () => TickerMap
  /**
   * Drives only the delay before a reordering, so a caller can put its own clock in place of
   * asyncScheduler.
   */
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
  // Volumes and volatilities depend on the period, so it must be the period of the same order that
  // goes to sortMarkets. Tickers don't come from the state.
  const getFacts = (state: RootState, period: HomeTimePeriod): MarketFacts => ({
    volumes: marketVolumeForPeriodSelector(state, { period }),
    volatilities: marketVolatilitiesForPeriodSelector(state, { period }),
    pairs: assetPairsByNameSelector(state),
    instruments: mapFuturesInstrumentsSelector(state),
    tickers: getAllTickers(),
    appQuote: quoteSelector(state),
  })

  const storeBookmarkPairs$: Effect = (action$, state$) =>
    action$.pipe(
      ofType(...FAVORITES_CHANGES, ...NEW_FIGURES),
      map(action => {
        const state = state$.value
        // Futures come first where nothing else decides.
        const bookmarks = sortBy(changeBookmarks(bookmarkedSymbolsSelector(state), action), ['type'])
        const order = {
          sortBy: favoritesSortBySelector(state),
          direction: filters.favoritesSortByDirectionSelector(state),
          period: favoritesTimePeriodFilterSelector(state),
        }
        // While the figures are unknown the favourites are stored all the same, grouped by type.
        // Otherwise a pair just added or removed would be lost, since the change is worked out
        // here and nowhere else.
        return actions.storeBookmarksPairs(
          sortMarkets(bookmarks, order, getFacts(state, order.period)) ?? bookmarks,
        )
      }),
    )

  // Orders a new list, or the stored one again when the order, the figures or the tickers change.
  // New lists go through without delay; the others wait for a timer of 0 ms.
  const storeSpotMarginPairs$: Effect = (action$, state$) =>
    action$.pipe(
      ofType<typeof actions.setSpotMarginAssetPairs | string>(
        actions.setSpotMarginAssetPairs,
        ...SPOT_MARGIN_ORDER_CHANGES,
        ...NEW_FIGURES,
        // When the first try for the prices fails, they come after the list.
        signalTickersInitialized.type,
        filterActions.resetFilters.type,
      ),
      // A list that is there already shows first that it is being ordered.
      delayWhen(action =>
        action.type === actions.setSpotMarginAssetPairs.type ? of(0) : timer(0, scheduler),
      ),
      mergeMap(action => {
        // Read after the delay, so that choices made in the meantime count.
        const state = state$.value
        const isNewList = action.type === actions.setSpotMarginAssetPairs.type
        // Only a new list brings its ids in the payload. For the other actions the payload is
        // something else, and the stored ids are taken.
        const ids = isNewList ? (action.payload as readonly string[]) : assetPairsSelector(state)
        const order = {
          sortBy: filters.spotMarginSortBySelector(state),
          direction: filters.spotMarginSortByDirectionSelector(state),
          period: filters.spotMarginTimePeriodFilterSelector(state),
        }
        // sortMarkets works on symbols with a type, so the ids are wrapped for it and unwrapped
        // again before they are stored.
        const markets = ids.map(symbol => ({ symbol, type: TradeType.Spot }))
        const sorted = sortMarkets(markets, order, getFacts(state, order.period))
        if (sorted) return of(actions.storeSpotMarginAssetPairs(sorted.map(({ symbol }) => symbol)))
        // The stored list is left alone. Storing it again would take down the "preparing" flag
        // before the figures are there.
        if (!isNewList) return EMPTY
        // The figures for the order will find the list here. Where they have failed to come, nothing waits for them.
        const errors = order.sortBy === 'volume' ? volumeErrorSelector(state) : volatilityErrorSelector(state)
        // The flag must come second, because storing the list sets it to false. sortMarkets gives
        // undefined only for volumes of a period other than 24h and for volatilities, so one of
        // these two error maps applies. If it has a key for the period, the flag ends as false;
        // without one it ends as true until figures or an error arrive.
        return of(actions.storeSpotMarginAssetPairs(ids), showPreparing(!(order.period in errors)))
      }),
    )

  /** Without the figures the list stays in its last order. */
  const handleLoadingSpotMarginPairs$: Effect = action$ =>
    action$.pipe(
      ofType(...SPOT_MARGIN_ORDER_CHANGES, ...MISSING_FIGURES),
      map(({ type }) => showPreparing(!MISSING_FIGURES.includes(type))),
    )

  /** Without the pairs the widgets can't be told what the favourites are. */
  const updateSharedStorage$: Effect = action$ =>
    action$.pipe(ofType(...FAVORITES_CHANGES, setPairs.type), map(actions.updateSharedStorage))

  // A change of the favourites reaches both the first and the last effect. The widgets are told
  // from the stored list, so the effect that stores it stands first.
  return [storeBookmarkPairs$, storeSpotMarginPairs$, handleLoadingSpotMarginPairs$, updateSharedStorage$]
}

export const assetsCollectionEffects = createAssetsCollectionEffects({
  getAllTickers: () => tickersService.getAllTickers(),
})
