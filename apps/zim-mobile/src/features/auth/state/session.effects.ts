import { markAllRequiringUpdate } from '@veltra/api/apiSlice/actions/refresh'
import { trackEvent } from '@veltra/app-shared/tracking'
import {
  authenticatedSelector,
  filterSignOutAction,
  setAuthenticated,
  setCsrfAuth,
} from '@veltra/authentication/auth'
import { INVALID_PASSCODE, sessionService } from '@veltra/authentication/sessionService'
import { signOut } from '@veltra/framework/signOut'
import {
  hasPasscodeSelector,
  loadRequiredAppStartData,
  loadUserSession,
  passcodeTriesSelector,
  setInvalidPasscode,
  setIsAuthLoading,
  setLoginError,
  setRetryBiometrics,
  setShowPasscodeScreen,
} from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { RootState } from '@veltra/framework/state'
import { keychainLogin } from '@veltra/platform/keychain'
import { tellSignedOut } from '../tellSignedOut'

const LAST_TRY = 5

/** What is stored of the last run may name a user whose session is gone, or miss one who has signed in since. */
const showNobody = (state: RootState): Action[] => [
  setShowPasscodeScreen(false),
  ...(authenticatedSelector(state) ? [setAuthenticated(false)] : []),
]

const openAccount = (csrfAuth: string, state: RootState): Action[] => [
  ...(authenticatedSelector(state) ? [] : [setAuthenticated(true)]),
  setIsAuthLoading(false),
  setShowPasscodeScreen(false),
  setWasCreatePasscodeScreenShown(true),
  setRetryBiometrics(false),
  setCsrfAuth(csrfAuth),
  loadRequiredAppStartData(),
  markAllRequiringUpdate(),
]

const offerRetry = (error: unknown): Action[] => {
  const { message = '' } = error as Partial<Error>
  trackEvent('Login Unsuccessful - Keychain access failed', { message })
  return [
    ...(message === INVALID_PASSCODE ? [setInvalidPasscode()] : []),
    setLoginError(message),
    setShowPasscodeScreen(false),
    setRetryBiometrics(true),
  ]
}

const restore = async (state: RootState, pin?: string): Promise<Action[]> => {
  try {
    const csrfAuth = await sessionService.restoreSession({ pin })
    return csrfAuth ? openAccount(csrfAuth, state) : showNobody(state)
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    return offerRetry(error)
  } finally {
    sessionService.notifySessionStatus()
  }
}

/** The password is the one lock left. */
const askForPassword = (): Action[] => {
  tellSignedOut()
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
  if (passcodeTriesSelector(state) + 1 >= LAST_TRY) return askForPassword()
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
