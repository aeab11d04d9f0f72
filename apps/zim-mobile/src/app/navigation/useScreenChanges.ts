import type { NavigationState } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { markNavigationTotalBlockingTimeStart } from '@veltra/app-shared/performance/navigationMarks'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import { recordView } from '@veltra/navigation/recordView'
import { getCurrentNavigationRoute } from '@veltra/navigation/routeHelpers'
import { Routes } from '@veltra/navigation/Routes'
import { showPageTitle } from '@veltra/platform/screenTitle'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useAppRater } from '../hooks/useAppRater'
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
