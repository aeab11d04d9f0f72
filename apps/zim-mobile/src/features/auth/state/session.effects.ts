import { markAllRequiringUpdate } from '@veltra/api/apiSlice/actions/refresh'
import { trackEvent } from '@veltra/app-shared/tracking'
import { authenticatedSelector, filterSignOutAction, setCsrfAuth } from '@veltra/authentication/auth'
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

const LAST_TRY = 5

const openAccount = (csrfAuth: string): Action[] => [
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

const restore = async (pin?: string): Promise<Action[]> => {
  try {
    const csrfAuth = await sessionService.restoreSession({ pin })
    // Without a session there is nothing that a passcode could unlock.
    return csrfAuth ? openAccount(csrfAuth) : [setShowPasscodeScreen(false)]
  } catch (error) {
    if (error instanceof SessionEnded) throw error
    return offerRetry(error)
  } finally {
    sessionService.notifySessionStatus()
  }
}

const unlock = async (state: RootState, passcode?: string): Promise<Action[]> => {
  if (!hasPasscodeSelector(state)) return restore()
  if (passcodeTriesSelector(state) + 1 >= LAST_TRY) return [signOut('Invalid')]
  if (passcode) return restore(passcode)
  // A phone that was set up from a backup knows of the passcode, but its keychain is empty.
  if (await sessionService.isSessionStored()) return [setShowPasscodeScreen(true)]
  sessionService.notifySessionStatus()
  return [setShowPasscodeScreen(false)]
}

/** Brings the stored session back, once its owner has unlocked it. */
export const restoreSession$ = createLoadingStateEpic(
  loadUserSession,
  ({ payload: { passcode } }, state) => {
    if (authenticatedSelector(state)) return unlock(state, passcode)
    sessionService.notifySessionStatus()
    return []
  },
  actions => actions,
  {
    onBeforeAsyncAction: () => [setRetryBiometrics(false), setIsAuthLoading(true), setLoginError(null)],
    cancelStream: filterSignOutAction,
  },
)
