import {
  distinctUntilChanged,
  filter,
  from,
  map,
  mergeMap,
  race,
  startWith,
  switchMap,
  timer,
  type Observable,
} from 'rxjs'
import { appReady } from '@veltra/app-shared/appShared'
import {
  apiOverrideSelector,
  signalTickersInitialized,
  tickersHasBeenInitialized,
} from '@veltra/api/apiSlice'
import { buildConfig } from '@veltra/framework/buildConfig'
import { createAsyncEpic } from '@veltra/framework/createAsyncEpic'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { getLoading, loadingActionSelector } from '@veltra/framework/loading'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import {
  isAllAssetsLoadedSelector,
  loadAssets,
  loadGeorestrictedPairs,
  loadPairs,
} from '@veltra/market-data/assets'
import { setSpotMarginAssetPairs } from '@veltra/market-data/assetsList/actions'
import { assetValueConversionService } from '@veltra/market-data/conversion'
import { viewableAssetPairIdsSelector } from '@veltra/market-data/pairs/viewablePairs'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { tickersService } from '@veltra/market-data/tickers/service'
import { createDeviceCookie } from '@veltra/platform/deviceCookie'
import { hideSplashScreen } from '@veltra/platform/splashScreen'
import {
  isAuthLoadingSelector,
  loadUserSession,
  setIsAuthLoading,
  showBiometricsRetryScreenSelector,
  showPasscodeScreenSelector,
} from '@veltra/authentication/zimAuth'
import { setIsSplashHidden } from '@veltra/app-shared/appState/actions'
import { isApiOverrideInForce } from '../override/isApiOverrideInForce'
import { initialiseApp } from './actions'

/** The splash screen counts as hidden after this time, whatever became of its hiding. */
export const FAIL_SAFE_REMOVE_SPLASH_TIMEOUT_IN_MS = 7000

/** A session is looked for only once it is clear at which exchange. */
export const onInitialAppLoad$ = createAsyncEpic(initialiseApp, async (_action, dispatch, getState) => {
  const override = apiOverrideSelector(getState())
  const isMoved = isApiOverrideInForce(getState())
  if (isMoved) {
    const { enableInternalApiOverride } = await import('../override/enableInternalApiOverride')
    await enableInternalApiOverride(override)
  }
  dispatch(loadTickers())
  createDeviceCookie((isMoved && override.siteUrl) || buildConfig.VELTRA_IAPI_URL)
  dispatch(loadUserSession())
})

const fetchTickers = async (state: RootState) => {
  if (tickersHasBeenInitialized(state)) return undefined
  await tickersService.fetchAndCacheTickersForPairs()
  // Without all of them some assets would seem to be worth nothing.
  if (!tickersService.hasAllPairs) throw new Error('no tickers')
  return tickersService.getAllTickers()
}

export const initialTickersLoad$ = createLoadingStateEpic(
  loadTickers,
  (_action, state) => fetchTickers(state),
  tickers => {
    if (!tickers) return
    const spotPairs = Object.keys(tickers).filter(id => id.includes('/'))
    assetValueConversionService.initialize(
      spotPairs.map(id => {
        const [base = '', quote = ''] = id.split('/')
        return { base, quote }
      }),
    )
    return signalTickersInitialized()
  },
  {
    timeout: 20_000,
    retries: Infinity,
    retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 }),
  },
)

const changesOf = <Value>(state$: Observable<RootState>, selector: (state: RootState) => Value) =>
  state$.pipe(map(selector), distinctUntilChanged())

/** The prices come first. Without them all else still works, such as deposits, so nothing waits for them in vain. */
export const onTickersInitialized$: Effect = (_action$, state$) =>
  changesOf(
    state$,
    state => tickersHasBeenInitialized(state) || getLoading(state, loadTickers).hasFailed,
  ).pipe(
    filter(Boolean),
    mergeMap(() => from([loadAssets(), loadPairs(), loadGeorestrictedPairs()])),
  )

export const onAssetsLoaded$: Effect = (_action$, state$) =>
  state$.pipe(
    filter(isAllAssetsLoadedSelector),
    map(viewableAssetPairIdsSelector),
    distinctUntilChanged(),
    distinctUntilChanged((before, now) => before.join() === now.join()),
    filter(names => names.length > 0),
    map(names => setSpotMarginAssetPairs(names)),
  )

/** Who has the markets of an earlier start waits no longer for new ones. */
const PATIENCE_WITH_MARKETS_IN_MS = 5000

/**
 * The start is settled when the stored session has been looked for and there are markets to show, in whichever order
 * the two came about. With the markets of an earlier start, the first screen can itself say that the exchange is out of
 * reach. Who still has to unlock the app counts as signed out, and the link that opened it would lead nowhere.
 */
export const onStartSettled$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(initialiseApp),
    switchMap(() => timer(PATIENCE_WITH_MARKETS_IN_MS)),
    map(() => true),
    startWith(false),
    switchMap(isLate =>
      changesOf(
        state$,
        state =>
          isAuthLoadingSelector(state) &&
          (isLate || isAllAssetsLoadedSelector(state) || getLoading(state, loadTickers).hasFailed) &&
          !loadingActionSelector(state, loadUserSession.type) &&
          !showPasscodeScreenSelector(state) &&
          !showBiometricsRetryScreenSelector(state) &&
          viewableAssetPairIdsSelector(state).length > 0,
      ),
    ),
    filter(Boolean),
    map(() => setIsAuthLoading(false)),
  )

export const appReady$: Effect = action$ =>
  action$.pipe(
    ofType(appReady),
    switchMap(() =>
      race(from(hideSplashScreen().catch(() => undefined)), timer(FAIL_SAFE_REMOVE_SPLASH_TIMEOUT_IN_MS)),
    ),
    map(() => setIsSplashHidden(true)),
  )

export const startupEffects: readonly Effect[] = [
  appReady$,
  initialTickersLoad$,
  onAssetsLoaded$,
  onInitialAppLoad$,
  onStartSettled$,
  onTickersInitialized$,
]
