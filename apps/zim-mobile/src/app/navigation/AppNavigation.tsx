import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appReady, isAppReadySelector } from '@veltra/app-shared/appShared'
import { PerformanceLabel, useStopPerformanceTracking } from '@veltra/app-shared/performance/labelledTimings'
import { trackingService } from '@veltra/app-shared/tracking'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { getCurrentRoute, navigatorRef } from '@veltra/navigation/navigationService'
import { passOverRepeats } from '@veltra/platform/browserBack'
import { nativeUtils } from '@veltra/platform/nativeUtils'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import { isAuthLoadingSelector } from '@veltra/authentication/zimAuth'
import { useMaintenanceModeFullScreen } from '../hooks/useMaintenanceModeFullScreen'
import { InitApp } from '../root/InitApp'
import { Splash } from '../root/Splash'
import { useDeepLinking } from './links/useDeepLinking'
import { useLinksInBrowser } from './links/useLinksInBrowser'
import { RootStackComponent } from './RootStack'
import { useScreenChanges } from './useScreenChanges'
import { useSystemBars } from './useSystemBars'
import { useTrackingPrompt } from './useTrackingPrompt'

const themeOf = (kitTheme: typeof DefaultTheme, background: string) => ({
  ...kitTheme,
  colors: { ...kitTheme.colors, background },
})

const THEMES = {
  light: themeOf(DefaultTheme, ZIM_SCREEN_BACKGROUND_COLOR_LIGHT),
  dark: themeOf(DarkTheme, ZIM_SCREEN_BACKGROUND_COLOR_DARK),
}

const readShown = () => {
  const { key, params } = getCurrentRoute() ?? {}
  // The root state is put together anew each time that it is read.
  return { state: navigatorRef.current?.getState(), page: { key, params } }
}

/** The navigation of the whole app, with what must watch every change of screen. */
export const AppNavigation = () => {
  const dispatch = useDispatch()
  const theme = THEMES[useTheme()]
  const isAppReady = useSelector(isAppReadySelector)
  const isAuthLoading = useSelector(isAuthLoadingSelector)
  const linking = useDeepLinking()
  const followScreen = useSystemBars(isAppReady)
  const handleStateChange = useScreenChanges(isAppReady)

  useLinksInBrowser(linking)
  useMaintenanceModeFullScreen(isAppReady)
  useTrackingPrompt(isAppReady)

  const { background } = theme.colors
  useEffect(() => nativeUtils.setWindowBackground(background), [background])

  useEffect(() => passOverRepeats(readShown), [])

  const stopAppStart = useStopPerformanceTracking(PerformanceLabel.AppStart)
  useEffect(() => {
    if (!isAuthLoading) void stopAppStart()
  }, [isAuthLoading, stopAppStart])

  const handleReady = () => {
    trackingService.getRoutingInstrumentation().registerNavigationContainer(navigatorRef)
    followScreen()
    // Only behind a passcode the app is ready by now, and the first screen comes as one more.
    handleStateChange(navigatorRef.getRootState())
    // The splash screen goes when there is something to see beneath it.
    void whenDrawn().then(() => dispatch(appReady()))
  }

  if (isAuthLoading) return <Splash />
  return (
    <>
      <NavigationContainer
        ref={navigatorRef}
        theme={theme}
        linking={linking}
        navigationInChildEnabled
        documentTitle={{ enabled: false }}
        onReady={handleReady}
        onStateChange={state => {
          followScreen()
          handleStateChange(state)
        }}
      >
        <RootStackComponent />
      </NavigationContainer>
      <InitApp />
    </>
  )
}
