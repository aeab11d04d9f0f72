import * as SplashScreen from 'expo-splash-screen'

const FADE_MS = 250

/** Keeps the native splash screen up until it is hidden by `hideSplashScreen`. */
export const keepSplashScreen = () => {
  SplashScreen.setOptions({ fade: true, duration: FADE_MS })
  SplashScreen.preventAutoHideAsync().catch(() => undefined)
}

export const hideSplashScreen = () => SplashScreen.hideAsync()
