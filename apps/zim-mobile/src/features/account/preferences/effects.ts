import { filter, map, merge, switchMap, take, timer, type SchedulerLike } from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { appStateChanged, connectionStatusChanged } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadAccountPreferences } from '@veltra/user-account/actions'
import { getAccountPreferencesTyped } from '@veltra/user-account/preferences/sentPreferences'
import { createDisplayCurrencyToAccount, syncDisplayCurrencyFromRemote$ } from './displayCurrency.effects'
import { initFavoritePairs$, syncFavoritePairsFromRemote$ } from './favoritesFromAccount.effects'
import { createFavoritesToAccount } from './favoritesToAccount.effects'
import { syncLanguageFromRemote$, syncLanguageToRemote$ } from './language.effects'
import { tellNotSaved$ } from './notSaved.effects'

/** The app may have slept, or been offline, for days while the user changed something on another device. */
const refreshOnReturn$: Effect = (action$, state$) =>
  merge(
    action$.pipe(
      ofType(appStateChanged),
      filter(({ payload }) => payload.appState === 'active'),
    ),
    action$.pipe(
      ofType(connectionStatusChanged),
      filter(({ payload }) => payload.status === 'CONNECTED'),
    ),
  ).pipe(
    // What was changed there just before shows only after a while.
    switchMap(() => timer(0, SETTLED_AFTER_MS).pipe(take(2))),
    filter(() => isAuthenticatedSelector(state$.value)),
    map(() => loadAccountPreferences()),
  )

/** Keep favourites, currency and language the same on all devices of the user. */
export const createAccountPreferencesEffects = (
  getPreferences: typeof getAccountPreferencesTyped,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const syncFavoritePairsToRemote$ = createFavoritesToAccount({ getPreferences, scheduler })
  const syncDisplayCurrencyToRemote$ = createDisplayCurrencyToAccount({ getPreferences, scheduler })
  return [
    initFavoritePairs$,
    syncFavoritePairsFromRemote$,
    syncFavoritePairsToRemote$,
    syncDisplayCurrencyFromRemote$,
    syncDisplayCurrencyToRemote$,
    syncLanguageFromRemote$,
    syncLanguageToRemote$,
    tellNotSaved$,
    refreshOnReturn$,
  ]
}

export const accountPreferencesEffects = createAccountPreferencesEffects(getAccountPreferencesTyped)
