import { filter, from, switchMap, type Observable } from 'rxjs'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { shouldLoadDocumentsOnAppStateChangeSelector } from '@veltra/onboarding/state/tierSelectors'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'

/** Each return to the foreground. */
const returns = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(appStateChanged),
    filter(({ payload }) => payload.appState === 'active'),
  )

/**
 * What protects the account, or locks its settings, may have been changed at the exchange's site meanwhile. With the profile
 * the questions are loaded on which trading may depend.
 */
export const refetchUserAccountOnAppStateChange$: Effect = (action$, state$) =>
  returns(action$).pipe(
    filter(() => isAuthenticatedSelector(state$.value)),
    switchMap(() => from([loadAccountSettings(), loadAccountProfile()])),
  )

export const refetchDocumentsOnAppStateChange$: Effect = (action$, state$) =>
  returns(action$).pipe(
    filter(() => shouldLoadDocumentsOnAppStateChangeSelector(state$.value)),
    switchMap(() => from([getDocuments()])),
  )

export const fetchContentCardsOnAppStateChange$: Effect = action$ =>
  returns(action$).pipe(switchMap(() => from([loadContentCards()])))
