import { from, mergeMap } from 'rxjs'
import { STORAGE_KEY_QUOTE_FILTER_ALREADY_SET } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking'
import { logout, setAuthenticated } from '@veltra/authentication/auth'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { syncStorageService } from '@veltra/framework/storage'
import { signOut, type CurrentSessionState } from '@veltra/framework/signOut'
import { keepPlace } from '@veltra/navigation/place'
import { setIsAuthLoading, setRetryBiometrics, setShowPasscodeScreen } from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'

const STEPS: Record<CurrentSessionState, () => readonly Action[]> = {
  Valid: () => {
    // Whoever signs in next comes for something else.
    keepPlace()
    return [logout()]
  },
  Invalid: () => [
    setIsAuthLoading(false),
    setShowPasscodeScreen(false),
    setWasCreatePasscodeScreenShown(true),
    setRetryBiometrics(false),
    setAuthenticated(false),
    logout(),
  ],
  Absent: () => {
    syncStorageService.set(STORAGE_KEY_QUOTE_FILTER_ALREADY_SET, false)
    return []
  },
}

export const onLogout$: Effect = action$ =>
  action$.pipe(
    ofType(signOut),
    mergeMap(({ payload: { currentSessionState } }) => {
      trackEvent('Logout Start', { currentSessionState })
      return from(STEPS[currentSessionState]())
    }),
  )
