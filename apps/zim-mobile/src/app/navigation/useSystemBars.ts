import { useEffect } from 'react'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useTheme } from '@veltra/design/theme'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { isOnSheet } from '@veltra/navigation/presentation'
import { getCurrentNavigationRoute } from '@veltra/navigation/routeHelpers'
import { handleStatusBarChange } from '@veltra/navigation/statusBar'
import { setNavigationBarTheme } from '@veltra/platform/nativeTheme'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { getSelectorSnapshot } from '../store/store'

/**
 * Keeps what the phone writes above and below the app readable, whatever turns the theme. Returns what follows the screen in
 * front: before the first one there is only the theme to go by.
 */
export const useSystemBars = (isAppReady: boolean) => {
  const theme = useTheme()

  const followScreen = () => {
    if (!isAppReady) return
    const state = navigatorRef.current?.getRootState()
    const route = state && getCurrentNavigationRoute(state)
    const isSignedIn = getSelectorSnapshot(isAuthenticatedSelector)
    handleStatusBarChange(route?.name ?? '', theme, isSignedIn, state && isOnSheet(state))
  }

  const followTheme = useEffectEvent(followScreen)
  // With another language or text size Android makes a new window, for which the app is drawn anew.
  useEffect(() => {
    if (isAppReady) setNavigationBarTheme(theme)
    followTheme()
  }, [isAppReady, theme])

  return followScreen
}
