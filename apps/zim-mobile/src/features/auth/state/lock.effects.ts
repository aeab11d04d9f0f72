import {
  catchError,
  concat,
  delay,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  mergeMap,
  of,
  takeUntil,
  tap,
  type Observable,
} from 'rxjs'
import { themeSelector } from '@veltra/app-shared/appShared'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking'
import { csrfAuthSelector, filterSignOutAction } from '@veltra/authentication/auth'
import { sessionService } from '@veltra/authentication/sessionService'
import {
  loadRequiredAppStartData,
  removeUsedTFACode,
  saveSession,
  setHasPasscode,
  setShowPasscodeScreen,
  storeUsedTFACode,
} from '@veltra/authentication/zimAuth'
import { ofType, type Effect } from '@veltra/framework/effects'
import { addLoadingAction, markLoadingFailed, removeLoadingAction } from '@veltra/framework/loading'
import { Routes } from '@veltra/navigation/Routes'
import { handleStatusBarChange } from '@veltra/navigation/statusBar'

const USED_CODE_LIFETIME_IN_MS = 120_000

/** The passcode counts once the session is encrypted: before, it could unlock nothing. */
const encryptSession = (csrfAuth: string, passcode: string, signOut$: Observable<unknown>) => {
  const saving = sessionService.saveSession(csrfAuth, passcode)
  trackEvent('Sign In Successful - Session Stored')
  return concat(
    of(addLoadingAction(saveSession.type)),
    from(saving).pipe(
      map(() => setHasPasscode(true)),
      catchError((error: unknown) => {
        recordError(error)
        return of(markLoadingFailed(saveSession.type))
      }),
      takeUntil(signOut$),
    ),
    of(removeLoadingAction(saveSession.type)),
  )
}

export const onSaveSession$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(saveSession),
    mergeMap(({ payload: { passcode } }) => {
      const csrfAuth = csrfAuthSelector(state$.value)
      return concat(
        of(setHasPasscode(false), loadRequiredAppStartData()),
        passcode && csrfAuth ? encryptSession(csrfAuth, passcode, filterSignOutAction(action$)) : EMPTY,
      )
    }),
  )

/** The exchange takes no code twice, and a new one comes up before this time is over. */
export const onStoreUsedTFACode$: Effect = action$ =>
  action$.pipe(
    ofType(storeUsedTFACode),
    delay(USED_CODE_LIFETIME_IN_MS),
    map(({ payload }) => removeUsedTFACode(payload)),
  )

/** The passcode screen lies over the navigation, which therefore doesn't tell of it. */
export const onShowPasscode$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setShowPasscodeScreen),
    filter(({ payload }) => payload),
    tap(() => {
      const theme = themeSelector(state$.value) === 'dark' ? 'dark' : 'light'
      handleStatusBarChange(Routes.CreatePasscode, theme, true)
    }),
    ignoreElements(),
  )
