import { filter, map, mergeMap, switchMap, take, timer, type SchedulerLike } from 'rxjs'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import {
  appConnectionStatusSelector,
  appStateChanged,
  appStateSelector,
  connectionStatusChanged,
} from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadNotificationPreferences } from '@veltra/notifications/preferences/actions'
import {
  refetchActivePriceAlerts,
  refetchHistoryPriceAlerts,
} from '@veltra/notifications/priceAlerts/actions'
import {
  activePriceAlertItemsSelector,
  historyPriceAlertItemsSelector,
} from '@veltra/notifications/priceAlerts/selectors'
import { loadAccountPreferences } from '@veltra/user-account/actions'
import { getAccountPreferencesTyped } from '@veltra/user-account/preferences/sentPreferences'
import { createDisplayCurrencyToAccount, syncDisplayCurrencyFromRemote$ } from './displayCurrency.effects'
import { initFavoritePairs$, syncFavoritePairsFromRemote$ } from './favoritesFromAccount.effects'
import { createFavoritesToAccount } from './favoritesToAccount.effects'
import { syncLanguageFromRemote$, syncLanguageToRemote$ } from './language.effects'
import { tellNotSaved$ } from './notSaved.effects'

/** The app may have slept, or been offline, for days while the user changed something on another device. */
const refreshOnReturn =
  (scheduler?: SchedulerLike): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(appStateChanged.type, connectionStatusChanged.type),
      // What was changed there just before shows only after a while.
      switchMap(() => timer(0, SETTLED_AFTER_MS, scheduler).pipe(take(2))),
      map(() => state$.value),
      filter(
        state =>
          isAuthenticatedSelector(state) &&
          appStateSelector(state) === 'active' &&
          appConnectionStatusSelector(state) === 'CONNECTED',
      ),
      mergeMap(state => [
        loadAccountPreferences(),
        loadNotificationPreferences(),
        // Lists that nobody has opened yet load when somebody does.
        ...(activePriceAlertItemsSelector(state) ? [refetchActivePriceAlerts()] : []),
        ...(historyPriceAlertItemsSelector(state) ? [refetchHistoryPriceAlerts()] : []),
      ]),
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
    refreshOnReturn(scheduler),
  ]
}

export const accountPreferencesEffects = createAccountPreferencesEffects(getAccountPreferencesTyped)
