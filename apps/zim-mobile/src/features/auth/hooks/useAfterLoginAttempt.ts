import { useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { saveSession } from '@veltra/authentication/zimAuth'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { resetRoot } from '@veltra/navigation/navigationService'
import { getPlace, keepPlace } from '@veltra/navigation/place'
import { Routes } from '@veltra/navigation/Routes'
import { isInSignUp } from '@veltra/onboarding/signUp/isInSignUp'
import { isDeviceSecured } from '@veltra/platform/keychain'

/** Made anew each time: React Navigation opens the screen that parameters name only once for each object. */
const createPasscodeRoute = () => ({ name: Routes.Login, params: { screen: Routes.CreatePasscode } })

/** Once the user is in: the lock of the device guards the session, or the user is offered a passcode. */
export const useAfterLoginAttempt = () => {
  const { dispatch, getState } = useStore<RootState>()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  // A browser's back button leads here, too. Nobody is asked for a passcode again, and who has one keeps it.
  const [wasSignedIn] = useState(isAuthenticated)

  useEffect(() => {
    // Above the sign-in a new user has just activated their account, and is told there what comes next.
    if (!isAuthenticated || isInSignUp()) return
    let isGone = false
    const goOn = (isSecured: boolean) => {
      if (isGone) return
      const place = getPlace(getState().auth.fdtId) ?? [{ name: Routes.Root }]
      const offersPasscode = !wasSignedIn && !isSecured
      const routes = offersPasscode ? [...place, createPasscodeRoute()] : place
      if (!wasSignedIn && isSecured) {
        dispatch(setWasCreatePasscodeScreenShown(true))
        dispatch(saveSession())
      }
      resetRoot({ index: routes.length - 1, routes })
    }
    // A device that can't tell is one without a lock.
    isDeviceSecured().then(goOn, () => goOn(false))
    return () => {
      isGone = true
    }
  }, [dispatch, getState, isAuthenticated, wasSignedIn])

  // Whoever turns away from the sign-in comes back for something else.
  useUnmount(() => keepPlace())
}
