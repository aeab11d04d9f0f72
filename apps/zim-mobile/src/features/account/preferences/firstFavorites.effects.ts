import { filter, map } from 'rxjs'
import { setAssetPairsBookmark, setIsInitialAssetPairsSet } from '@veltra/app-shared/appState/actions'
import { isInitialAssetPairsSetSelector } from '@veltra/app-shared/appState/selectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { initAssetPairsBookmark } from '@veltra/market-data/assetsList/actions'
import { bookmarkedSpotMarginSelector } from '@veltra/market-data/assetsList/selectors'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'

export const DEFAULT_SPOT_FAVORITES_PAIRS: readonly string[] = ['XBTUSD', 'ETHUSD']
export const DEFAULT_FUTURES_FAVORITES_PAIRS: readonly string[] = ['PF_XBTUSD', 'PF_ETHUSD']

const startWithDefaults = (state: RootState) => {
  if (bookmarkedSpotMarginSelector(state).length > 0) return setIsInitialAssetPairsSet(true)
  // Who turns out to have no futures doesn't see them. Before the flags are there, that would be everybody.
  const hasNoFutures = featureFlagsHaveLoadedSelector(state) && isFuturesRestrictedSelector(state)
  const futures = hasNoFutures ? [] : DEFAULT_FUTURES_FAVORITES_PAIRS
  return setAssetPairsBookmark({ spot: DEFAULT_SPOT_FAVORITES_PAIRS, futures })
}

/** Comes with the start: a new visitor sees no price before there are favourites. */
export const initVisitorFavorites$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(initAssetPairsBookmark),
    map(() => state$.value),
    filter(state => !isAuthenticatedSelector(state) && !isInitialAssetPairsSetSelector(state)),
    map(startWithDefaults),
  )
