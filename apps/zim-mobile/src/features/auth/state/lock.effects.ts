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
import { Routes } from '@veltra/navigation/Routes'
import { handleStatusBarChange } from '@veltra/navigation/statusBar'

const USED_CODE_LIFETIME_IN_MS = 120_000

/**
 * The user goes on while the session is encrypted. Only then does the passcode count: who closes the app before could
 * unlock nothing with it.
 */
const encryptSession = (csrfAuth: string, passcode: string) => {
  const saving = sessionService.saveSession(csrfAuth, passcode)
  trackEvent('Sign In Successful - Session Stored')
  return from(saving).pipe(
    map(() => setHasPasscode(true)),
    catchError((error: unknown) => {
      recordError(error)
      return EMPTY
    }),
  )
}

export const onSaveSession$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(saveSession),
    mergeMap(({ payload: { passcode } }) => {
      const csrfAuth = csrfAuthSelector(state$.value)
      return concat(
        of(setHasPasscode(false), loadRequiredAppStartData()),
        passcode && csrfAuth
          ? encryptSession(csrfAuth, passcode).pipe(takeUntil(filterSignOutAction(action$)))
          : EMPTY,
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
