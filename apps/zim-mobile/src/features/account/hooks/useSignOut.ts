import { useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'
import { storeState } from '@veltra/framework/storeState'
import { resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Ends the session, and shows the way into the app once nothing of the user is left in it. */
export const useSignOut = () => {
  const { dispatch, getState, subscribe } = useStore<RootState>()

  /** A sign-in that opened any sooner would take the former user for the new one. */
  const untilNobodyIsSignedIn = () =>
    new Promise<void>(resolve => {
      const check = () => {
        if (authenticatedSelector(getState())) return
        stop()
        resolve()
      }
      const stop = subscribe(check)
      check()
    })

  return async () => {
    dispatch(signOut('Valid'))
    await untilNobodyIsSignedIn()
    await storeState().catch(recordError)
    resetRoot({ index: 0, routes: [{ name: Routes.Login }] })
  }
}
