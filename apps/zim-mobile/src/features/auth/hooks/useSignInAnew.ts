import { useStore } from 'react-redux'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { signOut } from '@veltra/framework/signOut'
import type { RootState } from '@veltra/framework/state'
import { showAboveStart } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/**
 * Opens the sign-in for who has set a new password. The link for that may have been followed while somebody used the app:
 * they would be taken for the one who signs in.
 */
export const useSignInAnew = () => {
  const { dispatch, getState } = useStore<RootState>()
  return () => {
    if (authenticatedSelector(getState())) dispatch(signOut('Invalid'))
    showAboveStart(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })
  }
}
