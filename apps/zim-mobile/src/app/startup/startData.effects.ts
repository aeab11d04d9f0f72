import { concat, filter, from, map, switchMap, take } from 'rxjs'
import { RefreshActions } from '@veltra/api/apiSlice'
import { notificationCenterEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { loadRequiredAppStartData } from '@veltra/authentication/zimAuth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { loadNotificationPreferences } from '@veltra/notifications/preferences/actions'
import { loadTradesHistory } from '@veltra/orders/trades/actions'
import {
  loadAccountAvailablePairs,
  loadAccountPreferences,
  loadAccountProfile,
  loadAccountSettings,
} from '@veltra/user-account/actions'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'

/** What every screen of a signed-in user needs. */
export const onLoadRequiredAppStartData$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(loadRequiredAppStartData),
    switchMap(() =>
      concat(
        from([
          loadAccountSettings(),
          loadAccountPreferences(),
          loadAccountProfile(),
          loadAccountAvailablePairs(),
          loadNotificationPreferences(),
          RefreshActions.markAllRequiringUpdate(),
          loadAllDepositMethods(),
          fetchLedgerEntries({ isPullToRefresh: false }),
          loadTradesHistory(),
        ]),
        // The flags of a user may come only after their account.
        state$.pipe(
          filter(notificationCenterEnabledSelector),
          take(1),
          map(() => loadContentCards()),
        ),
      ),
    ),
  )
