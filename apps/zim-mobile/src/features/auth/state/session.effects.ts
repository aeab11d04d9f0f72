import {
  filter,
  first,
  ignoreElements,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
  type Observable,
} from 'rxjs'
import { markAllRequiringUpdate } from '@veltra/api/apiSlice/actions/refresh'
import { appReady } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking'
import {
  authenticatedSelector,
  filterSignOutAction,
  setAuthenticated,
  setCsrfAuth,
} from '@veltra/authentication/auth'
import { INVALID_PASSCODE } from '@veltra/authentication/passcodeLock'
import { sessionService } from '@veltra/authentication/sessionService'
import { signOut } from '@veltra/framework/signOut'
import {
  hasPasscodeSelector,
  isPasscodeOpenSelector,
  loadRequiredAppStartData,
  loadUserSession,
  NO_ANSWER,
  passcodeTriesSelector,
  saveSession,
  setInvalidPasscode,
  setIsAuthLoading,
  setLoginError,
  setRetryBiometrics,
  setShowPasscodeScreen,
} from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect, type StateStream } from '@veltra/framework/effects'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { isStoredElsewhere } from '@veltra/framework/tabNews'
import { isReady, navigationService, showStart } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { isDeviceSecured, keychainLogin } from '@veltra/platform/keychain'
import { getStartPatience } from '../startPatience'
import { tellSignedOut } from '../tellSignedOut'

const LAST_TRY = 5

/** What is stored of the last run may name a user whose session is gone, or miss one who has signed in since. */
const showNobody = (state: RootState): Action[] => [
  setShowPasscodeScreen(false),
  setLoginError(null),
  ...(authenticatedSelector(state) ? [setAuthenticated(false)] : []),
]

/** Who ended the app at the question for a passcode is asked again, unless the device has got a lock since. */
const mustAskForPasscode = async (state: RootState) =>
  isPasscodeOpenSelector(state) && !(await isDeviceSecured().catch(() => false))

const openAccount = async (csrfAuth: string, state: RootState): Promise<Action[]> => [
  ...(authenticatedSelector(state) ? [] : [setAuthenticated(true)]),
  setIsAuthLoading(false),
  setShowPasscodeScreen(false),
  setWasCreatePasscodeScreenShown(!(await mustAskForPasscode(state))),
  setRetryBiometrics(false),
  setCsrfAuth(csrfAuth),
  loadRequiredAppStartData(),
  markAllRequiringUpdate(),
]

export const offerRetry = (error: unknown): Action[] => {
  const { message = '' } = error as Partial<Error>
  trackEvent('Login Unsuccessful - Keychain access failed', { message })
  return [
    ...(message === INVALID_PASSCODE ? [setInvalidPasscode()] : []),
    setLoginError(message),
    setShowPasscodeScreen(false),
    // Another try takes nothing of the user where the exchange alone is silent, so `awaitAccount$` makes it.
    ...(message === NO_ANSWER ? [] : [setRetryBiometrics(true)]),
  ]
}

export const restoreOrFail = async (
  state: RootState,
  how?: Parameters<typeof sessionService.restoreSession>[0],
) => {
  const csrfAuth = await sessionService.restoreSession(how)
  return csrfAuth ? openAccount(csrfAuth, state) : showNobody(state)
}

const restore = async (state: RootState, pin?: string): Promise<Action[]> => {
  try {
    return await restoreOrFail(state, { pin, patience: getStartPatience() })
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    return offerRetry(error)
  } finally {
    sessionService.notifySessionStatus()
  }
}

/** The password is the one lock left. */
const askForPassword = (reason?: string): Action[] => {
  tellSignedOut(reason)
  return [signOut('Invalid')]
}

const unlock = async (state: RootState, passcode?: string): Promise<Action[]> => {
  if (!(await sessionService.isSessionStored())) {
    sessionService.notifySessionStatus()
    return showNobody(state)
  }
  if (!hasPasscodeSelector(state)) {
    // A keychain that can't be read says so once more, and then to the user.
    return (await keychainLogin.hasLostLock().catch(() => false)) ? askForPassword() : restore(state)
  }
  if (passcodeTriesSelector(state) + 1 >= LAST_TRY) return askForPassword('SignedOut.wrongPasscodes')
  return passcode ? restore(state, passcode) : [setShowPasscodeScreen(true)]
}

/** Brings the stored session back, once its owner has unlocked it. */
export const restoreSession$ = createLoadingStateEpic(
  loadUserSession,
  ({ payload: { passcode } }, state) => unlock(state, passcode),
  actions => actions,
  {
    onBeforeAsyncAction: () => [setRetryBiometrics(false), setIsAuthLoading(true), setLoginError(null)],
    cancelStream: filterSignOutAction,
    // Else a wrong passcode wouldn't count when another one follows before its check has ended.
    whileRunning: 'queue',
  },
)

/** Another tab of the browser has answered the question for a passcode that stands open here. */
const answeredElsewhere = (action$: Observable<Action>, state$: StateStream) =>
  action$.pipe(
    filter(isStoredElsewhere),
    filter(() => !isPasscodeOpenSelector(state$.value)),
    take(1),
    takeUntil(action$.pipe(ofType(saveSession))),
  )

const ask = (action$: Observable<Action>, state$: StateStream): Observable<Action> => {
  // Another tab may have answered while this one started.
  if (!isPasscodeOpenSelector(state$.value)) return of(setWasCreatePasscodeScreenShown(true))
  navigationService.navigate(Routes.Login, { screen: Routes.CreatePasscode })
  return answeredElsewhere(action$, state$).pipe(tap(showStart), ignoreElements())
}

/** The start has found the question for a passcode without an answer, and asks it once there are screens. */
export const askForPasscodeAgain$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(setWasCreatePasscodeScreenShown),
    filter(({ payload }) => !payload.wasCreatePasscodeScreenShown),
    switchMap(() => action$.pipe(ofType(appReady), startWith(undefined), first(isReady))),
    switchMap(() => ask(action$, state$)),
  )
