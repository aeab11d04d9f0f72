import { DarkTheme, DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appReady, isAppReadySelector } from '@veltra/app-shared/appShared'
import { trackingService } from '@veltra/app-shared/tracking'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { getCurrentNavigationRoute } from '@veltra/navigation/routeHelpers'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { isAuthLoadingSelector } from '../../features/auth'
import { recordView } from './recordView'
import { RootStackComponent } from './RootStack'

const themeOf = (kitTheme: typeof DefaultTheme, background: string) => ({
  ...kitTheme,
  colors: { ...kitTheme.colors, background },
})

const THEMES = {
  light: themeOf(DefaultTheme, ZIM_SCREEN_BACKGROUND_COLOR_LIGHT),
  dark: themeOf(DarkTheme, ZIM_SCREEN_BACKGROUND_COLOR_DARK),
}

const recordCurrentView = (state: NavigationState | undefined) => {
  const route = state && getCurrentNavigationRoute(state)
  if (route) recordView(route.name, route.params)
}

/** The navigation of the whole app, with what must watch every change of screen. */
export const AppNavigation = () => {
  const dispatch = useDispatch()
  const theme = useTheme()
  const isAppReady = useSelector(isAppReadySelector)
  const isAuthLoading = useSelector(isAuthLoadingSelector)

  useEffect(() => {
    if (isAppReady) recordCurrentView(navigatorRef.current?.getRootState())
  }, [isAppReady])

  if (isAuthLoading) return null
  return (
    <NavigationContainer
      ref={navigatorRef}
      theme={THEMES[theme]}
      navigationInChildEnabled
      documentTitle={{ enabled: false }}
      onReady={() => {
        trackingService.getRoutingInstrumentation().registerNavigationContainer(navigatorRef)
        dispatch(appReady())
      }}
      onStateChange={state => isAppReady && recordCurrentView(state)}
    >
      <RootStackComponent />
    </NavigationContainer>
  )
}
