import { concatMap } from 'rxjs'
import { signalTickersInitialized, tickersHasBeenInitialized } from '@veltra/api/apiSlice'
import { setAssetPairsBookmark } from '@veltra/app-shared/appState/actions'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, toActionStream, type Actions, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { setFuturesTickersReady } from '@veltra/futures/slice/actions'
import { setPairs } from '@veltra/market-data/assets/actions'
import { assetPairsByNameSelector } from '@veltra/market-data/assets/selectors'
import { initAssetPairsBookmark } from '@veltra/market-data/assetsList/actions'
import { bookmarkedSymbolsSelector } from '@veltra/market-data/assetsList/reducer'
import {
  bookmarkedFuturesSelector,
  bookmarkedSpotMarginSelector,
} from '@veltra/market-data/assetsList/selectors'
import { isFuturesRestrictedSelector, isFuturesTickersReadySelector } from '@veltra/market-data/futures'
import { setAccountPreferences } from '@veltra/user-account/actions'
import {
  extractAccountPreferencesValue,
  syncPairs,
  toVenueFuture,
  type FavoritePairs,
} from '@veltra/user-account/preferences/favoritePairs'
import { accountPreferencesLoadedSelector, accountPreferencesSelector } from '@veltra/user-account/selectors'
import { addTaps, getInstrument, mapRemoteFavoritesPairsToName, type DeviceFavorites } from './favorites'
import { DEFAULT_FUTURES_FAVORITES_PAIRS, DEFAULT_SPOT_FAVORITES_PAIRS } from './firstFavorites.effects'
import { pendingFavoriteTapsSelector } from './favoriteTaps'
import { fillPreference } from './fillPreference'

const KEY = 'global.favorite_pairs'

const MARKETS_KNOWN = [setFuturesTickersReady, signalTickersInitialized, setPairs].map(({ type }) => type)

/** Before, favourites among them would pass for unknown ones. */
const areMarketsKnown = (state: RootState) =>
  tickersHasBeenInitialized(state) &&
  Object.keys(assetPairsByNameSelector(state)).length > 0 &&
  (isFuturesRestrictedSelector(state) || isFuturesTickersReadySelector(state))

const readDevice = (state: RootState): DeviceFavorites => ({
  spot: bookmarkedSpotMarginSelector(state),
  futures: bookmarkedFuturesSelector(state),
})

const orDefaults = (symbols: readonly string[], defaults: readonly string[]) =>
  symbols.length > 0 ? symbols : defaults

/** An account without favourites takes over those of the device. */
const takeFromDevice = (stored: FavoritePairs | undefined, state: RootState): Actions => {
  const device = readDevice(state)
  const spot = orDefaults(device.spot, DEFAULT_SPOT_FAVORITES_PAIRS)
  const futures = orDefaults(device.futures.map(toVenueFuture), DEFAULT_FUTURES_FAVORITES_PAIRS)
  const pairs = assetPairsByNameSelector(state)
  const instruments = spot.map(name => getInstrument(name, pairs)).filter(name => name !== undefined)
  // An empty list would win over the favourites of every other device.
  const fill = instruments.length > 0 && fillPreference(KEY, syncPairs(instruments, futures, stored))
  return [setAssetPairsBookmark({ spot, futures }), ...(fill ? [fill] : [])]
}

/** Favourites that stay the same are set again, too, as that orders them by the figures of now. */
const syncFavoritePairsFromRemote = (stored: FavoritePairs | undefined, state: RootState): Actions => {
  if (!areMarketsKnown(state)) return undefined
  if (!isAuthenticatedSelector(state)) {
    // Those of a new visitor are about to be stored: an empty list would take their place.
    return bookmarkedSymbolsSelector(state).length > 0 ? setAssetPairsBookmark(readDevice(state)) : undefined
  }
  if (!accountPreferencesLoadedSelector(state)) return undefined
  if (!stored?.spot && !stored?.futures) return takeFromDevice(stored, state)
  // News of the account may be older than what the user has just tapped.
  return setAssetPairsBookmark(
    addTaps(mapRemoteFavoritesPairsToName(stored), pendingFavoriteTapsSelector(state)),
  )
}

const sync = (state: RootState, preferences = accountPreferencesSelector(state)) =>
  syncFavoritePairsFromRemote(extractAccountPreferencesValue(preferences, KEY), state)

export const initFavoritePairs$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(initAssetPairsBookmark),
    concatMap(() => toActionStream(sync(state$.value))),
  )

/** Whatever arrives last of all that it takes. */
export const syncFavoritePairsFromRemote$: Effect = (action$, state$) =>
  action$.pipe(
    ofType<typeof setAccountPreferences | string>(setAccountPreferences, ...MARKETS_KNOWN),
    concatMap(action => {
      if (action.type !== setAccountPreferences.type) return toActionStream(sync(state$.value))
      const { payload } = action as ReturnType<typeof setAccountPreferences>
      return toActionStream(KEY in payload ? sync(state$.value, payload) : undefined)
    }),
  )
