import type { NavigationState } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { markNavigationTotalBlockingTimeStart } from '@veltra/app-shared/performance/navigationMarks'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useTheme } from '@veltra/design/theme'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { recordView } from '@veltra/navigation/recordView'
import { isOnSheet } from '@veltra/navigation/presentation'
import { getCurrentNavigationRoute } from '@veltra/navigation/routeHelpers'
import { Routes } from '@veltra/navigation/Routes'
import { handleStatusBarChange } from '@veltra/navigation/statusBar'
import { showPageTitle } from '@veltra/platform/screenTitle'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useAppRater } from '../hooks/useAppRater'
import { getSelectorSnapshot } from '../store/store'
import { isNavigationBack } from './isNavigationBack'

const MEASURED_AS: Partial<Record<string, string>> = {
  [Routes.MarketsNavigation]: 'Home',
  [Routes.Orders]: 'Trades',
  [Routes.AssetPairDetails]: 'MarketDetails',
  [Routes.Balances]: 'Portfolio',
  [Routes.AccountMain]: 'Account',
}

/** Where a content user has a moment to rate the app. */
const CALM_SCREENS: readonly string[] = [Routes.MarketsNavigation, Routes.Balances, Routes.AccountMain]

/** Does what each change of screen asks for. Returns the container's handler of a new state. */
export const useScreenChanges = (isAppReady: boolean) => {
  const theme = useTheme()
  const shouldAskForRating = useAppRater()
  const previous = useRef<NavigationState>(undefined)

  const enter = (state: NavigationState | undefined) => {
    const route = state && getCurrentNavigationRoute(state)
    if (!route) return undefined
    if (!isNavigationBack(state, previous.current))
      markNavigationTotalBlockingTimeStart(`ui.${MEASURED_AS[route.name] ?? route.name}.ntbt`)
    previous.current = state
    recordView(route.name, route.params)
    showPageTitle()
    const isSignedIn = getSelectorSnapshot(isAuthenticatedSelector)
    handleStatusBarChange(route.name, theme, isSignedIn, isOnSheet(state))
    return route
  }

  const enterFirst = useEffectEvent(() => {
    // Without screens, it is the passcode screen that stands in their place.
    if (!enter(navigatorRef.current?.getRootState())) recordView('PasscodeLogin')
  })
  useEffect(() => {
    if (isAppReady) enterFirst()
  }, [isAppReady])

  return (state: NavigationState | undefined) => {
    if (!isAppReady) return
    const route = enter(state)
    if (route && shouldAskForRating && CALM_SCREENS.includes(route.name))
      navigationService.navigate(Routes.AppRaterPanel)
  }
}
