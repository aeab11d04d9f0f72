import i18next from 'i18next'
import { concatMap, exhaustMap, filter, from, map, skip } from 'rxjs'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector, removeLoadingAction } from '@veltra/framework/loading'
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
import { showDialog } from '@veltra/platform/dialogs'
import { errorReporting } from '@veltra/platform/errorReporting'
import { initialiseApp, throwAssetLoadErrorAlert } from './actions'

const LOAD_TYPES: readonly string[] = [loadAssets.type, loadPairs.type, loadGeorestrictedPairs.type]

const isEmpty = (value: object) => Object.keys(value).length === 0

const hasSettledWithoutMarkets = (state: RootState) =>
  !LOAD_TYPES.some(type => loadingActionSelector(state, type)) && isEmpty(GetViewableAssetPairs(state))

/** Asked each time a load ends, since only then can the answer change. */
export const onViewablePairsEmpty$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(removeLoadingAction),
    filter(({ payload }) => LOAD_TYPES.includes(payload.type) && hasSettledWithoutMarkets(state$.value)),
    map(() => throwAssetLoadErrorAlert()),
  )

/** The lists of the first load may be empty without harm: the stored ones stand in. */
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

const askToRetry = (isConnected: boolean) =>
  showDialog({
    title: i18next.t('InitialLoad.loadFailedTitle'),
    message: i18next.t('InitialLoad.loadFailedText'),
    buttons: [{ text: i18next.t(isConnected ? 'Login.retry' : 'Shared.ok') }],
  })

/** One alert at a time. Its button starts again, the markets included. */
export const assetLoadErrorAlert$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(throwAssetLoadErrorAlert),
    exhaustMap(() => {
      const isConnected = appConnectionStatusSelector(state$.value) === 'CONNECTED'
      if (isConnected) report(state$.value)
      return from(askToRetry(isConnected))
    }),
    concatMap(() => from([initialiseApp(), loadAssets(), loadPairs(), loadGeorestrictedPairs()])),
  )

export const marketsMissingEffects: readonly Effect[] = [
  assetLoadErrorAlert$,
  onAssetsEmpty$,
  onViewablePairsEmpty$,
]
