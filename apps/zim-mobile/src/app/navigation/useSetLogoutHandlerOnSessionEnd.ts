import { useEffect, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { getMoneyUnderWay } from '@veltra/api/moneyUnderWay'
import { isAuthenticatedSelector, isLoggingOutSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { navigationService } from '@veltra/navigation/navigationService'
import { keepPlace } from '@veltra/navigation/place'
import { Routes } from '@veltra/navigation/Routes'
import { getInitialLink } from '@veltra/platform/links'
import { signOut } from '@veltra/framework/signOut'
import { tellSignedOut } from '../../features/auth/tellSignedOut'
import { InternalApi } from '../api/InternalApi'
import { findPlace } from './links/findPlace'

/** They open screens that make no sense without the account. */
const DEEP_LINKS_THAT_REQUIRE_ROUTE_RESET_ON_SESSION_END = ['goToPair', 'goToStake']

/** What to tell, by how far money has come that was under way. */
const REASONS = {
  none: undefined,
  unsent: 'SignedOut.nothingSent',
  sent: 'API_ERROR.FUNDING.OUTCOME_UNKNOWN',
}

const leavePrivateScreens = async () => {
  const isOnAccount = navigationService.getCurrentRoute()?.name === Routes.AccountMain
  const url = await getInitialLink().catch(() => null)
  if (DEEP_LINKS_THAT_REQUIRE_ROUTE_RESET_ON_SESSION_END.some(link => url?.includes(link))) {
    navigationService.reset({ index: 0, routes: [{ name: Routes.Root }] })
  } else if (!isOnAccount) navigationService.navigate(Routes.Markets)
}

/** Closing the explanation must lead back to nothing that the user was about to do in the account. */
const explainBlocking = (isAuthenticated: boolean) => {
  const params = { screen: Routes.SessionBlocked }
  if (!isAuthenticated) return navigationService.navigate(Routes.Login, params)
  navigationService.reset({ index: 1, routes: [{ name: Routes.Root }, { name: Routes.Login, params }] })
}

/** Signs the user out when the exchange ends the session, and says so, once however many requests tell of it. */
export const useSetLogoutHandlerOnSessionEnd = () => {
  const { dispatch, getState } = useStore<RootState>()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isSigningOut = useRef(false)

  useEffect(() => {
    if (isAuthenticated) isSigningOut.current = false
    InternalApi.setLogout(async (isBlocked = false) => {
      if (isSigningOut.current || !navigationService.isReady()) return false
      // A visitor has no session to lose, and stays on the screen.
      if (!isAuthenticated && !isBlocked) return false
      isSigningOut.current = true
      // What goes out from now on is refused.
      const money = getMoneyUnderWay()
      // Who disconnects this very device has asked for it.
      const isSurprise = isAuthenticated && !isLoggingOutSelector(getState())
      if (isSurprise) keepPlace(findPlace(), getState().auth.fdtId)
      if (isBlocked) explainBlocking(isAuthenticated)
      else await leavePrivateScreens()
      dispatch(signOut(isAuthenticated ? 'Invalid' : 'Absent'))
      if (isSurprise && !isBlocked) tellSignedOut(REASONS[money])
      return true
    })
  }, [dispatch, getState, isAuthenticated])
}
