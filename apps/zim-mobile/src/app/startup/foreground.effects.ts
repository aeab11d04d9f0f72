import { filter, from, switchMap, takeUntil, type Observable } from 'rxjs'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { filterSignOutAction } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { shouldLoadDocumentsOnAppStateChangeSelector } from '@veltra/onboarding/state/tierSelectors'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'

/** Each return to the foreground, until the first sign-out: whoever signs in afterwards gets fresh data anyway. */
const returns = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(appStateChanged),
    takeUntil(filterSignOutAction(action$)),
    filter(({ payload }) => payload.appState === 'active'),
  )

export const refetchUserAccountOnAppStateChange$: Effect = (action$, state$) =>
  returns(action$).pipe(
    filter(() => shouldLoadDocumentsOnAppStateChangeSelector(state$.value)),
    switchMap(() => from([loadAccountSettings(), loadAccountProfile()])),
  )

export const refetchDocumentsOnAppStateChange$: Effect = (action$, state$) =>
  returns(action$).pipe(
    filter(() => shouldLoadDocumentsOnAppStateChangeSelector(state$.value)),
    switchMap(() => from([getDocuments()])),
  )

export const fetchContentCardsOnAppStateChange$: Effect = action$ =>
  returns(action$).pipe(switchMap(() => from([loadContentCards()])))
