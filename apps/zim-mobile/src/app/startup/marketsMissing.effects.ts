import i18next from 'i18next'
import {
  asyncScheduler,
  concatMap,
  distinctUntilChanged,
  exhaustMap,
  filter,
  first,
  firstValueFrom,
  from,
  map,
  skip,
  switchMap,
  takeUntil,
  timer,
  type SchedulerLike,
} from 'rxjs'
import { setApiOverrideEnabled } from '@veltra/api/apiSlice/actions/override'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import { getLoading, loadingActionSelector, removeLoadingAction } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  assetsSelector,
  loadAssets,
  loadGeorestrictedPairs,
  loadPairs,
  pairsSelector,
  setAssets,
  setPairs,
} from '@veltra/market-data/assets'
import { GetViewableAssetPairs } from '@veltra/market-data/pairs/viewablePairs'
import { loadTickers } from '@veltra/market-data/tickers/actions'
import { showDialog } from '@veltra/platform/dialogs'
import { errorReporting } from '@veltra/platform/errorReporting'
import { hideSplashScreen } from '@veltra/platform/splashScreen'
import { isApiOverrideInForce } from '../override/isApiOverrideInForce'
import { initialiseApp, throwAssetLoadErrorAlert } from './actions'

const LOAD_TYPES: readonly string[] = [loadAssets.type, loadPairs.type, loadGeorestrictedPairs.type]

/** The loads are tried again for as long as they fail. The user hears of it once the first has failed for this long, */
const PATIENCE_IN_MS = 3000
/** or when there is neither an answer nor a failure. */
const LONGEST_SILENCE_IN_MS = 15_000

const isEmpty = (value: object) => Object.keys(value).length === 0
const hasMarkets = (state: RootState) => !isEmpty(GetViewableAssetPairs(state))

const hasSettledWithoutMarkets = (state: RootState) =>
  !LOAD_TYPES.some(type => loadingActionSelector(state, type)) && !hasMarkets(state)

/** Without markets there is no first screen, so a start that gets none must not go on in silence. */
export const createStartWatch =
  (scheduler: SchedulerLike = asyncScheduler): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(initialiseApp),
      switchMap(() =>
        state$.pipe(
          map(state => [loadTickers.type, ...LOAD_TYPES].some(type => getLoading(state, type).hasFailed)),
          distinctUntilChanged(),
          switchMap(hasFailed => timer(hasFailed ? PATIENCE_IN_MS : LONGEST_SILENCE_IN_MS, scheduler)),
          first(),
        ),
      ),
      filter(() => !hasMarkets(state$.value)),
      map(() => throwAssetLoadErrorAlert()),
    )

const onStartWithoutMarkets$ = createStartWatch()

/** Asked each time a load ends, since only then can the answer change. */
export const onViewablePairsEmpty$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(removeLoadingAction),
    filter(({ payload }) => LOAD_TYPES.includes(payload.type) && hasSettledWithoutMarkets(state$.value)),
    map(() => throwAssetLoadErrorAlert()),
  )

/** The first list to arrive raises no alarm by itself: a start without markets is told of above. */
export const onAssetsEmpty$: Effect = action$ =>
  action$.pipe(
    ofType<typeof setPairs | typeof setAssets>(setPairs, setAssets),
    skip(1),
    filter(({ payload }) => isEmpty('pairs' in payload ? payload.pairs : payload.assets)),
    map(() => throwAssetLoadErrorAlert()),
  )

const report = (state: RootState) => {
  const has = (value: object) => String(!isEmpty(value))
  errorReporting.captureMessage(
    'Failed to start the app. One of the following items is empty: ' +
      `viewableAssetPairs: ${has(GetViewableAssetPairs(state))}, ` +
      `existingAsset: ${has(assetsSelector(state))}, existingAssetPairs: ${has(pairsSelector(state))}`,
    'error',
  )
}

const askToRetry = (isConnected: boolean, state$: StateStream) => {
  // The alert would lie beneath it.
  hideSplashScreen().catch(() => undefined)
  return showDialog({
    title: i18next.t('InitialLoad.loadFailedTitle'),
    message: i18next.t(isConnected ? 'InitialLoad.noAnswerText' : 'InitialLoad.loadFailedText'),
    buttons: [{ text: i18next.t(isConnected ? 'Login.retry' : 'Shared.ok') }],
    until: hasMarkets(state$.value) ? undefined : firstValueFrom(state$.pipe(filter(hasMarkets))),
  })
}

/** Starts again, the markets included. An exchange that only testers know is given up for the build's own. */
const retry = (state: RootState) =>
  isApiOverrideInForce(state)
    ? [setApiOverrideEnabled(false)]
    : [initialiseApp(), loadAssets(), loadPairs(), loadGeorestrictedPairs()]

/** One alert at a time, and none when the app is about to restart for another exchange, as it then forgets the markets. */
export const assetLoadErrorAlert$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(throwAssetLoadErrorAlert),
    exhaustMap(() => {
      const isConnected = appConnectionStatusSelector(state$.value) === 'CONNECTED'
      if (isConnected) report(state$.value)
      return from(askToRetry(isConnected, state$))
    }),
    filter(button => button !== undefined),
    concatMap(() => from(retry(state$.value))),
    takeUntil(action$.pipe(ofType(setApiOverrideEnabled))),
  )

export const marketsMissingEffects: readonly Effect[] = [
  assetLoadErrorAlert$,
  onAssetsEmpty$,
  onStartWithoutMarkets$,
  onViewablePairsEmpty$,
]
