import { NavigationBar } from 'expo-navigation-bar'
import { Appearance } from 'react-native'
import { chosenMode$, type ColorMode } from './colorMode'
import { isAndroid } from './os'

/** The keyboard, pickers, menus and own buttons of the phone take the theme that the user has chosen. */
export const switchDarkTheme = (isDark: boolean, isChosen: boolean) => {
  const mode = isDark ? 'dark' : 'light'
  chosenMode$.next(isChosen ? mode : undefined)
  Appearance.setColorScheme(isChosen ? mode : 'unspecified')
}

/** In two steps: Expo sends no style that it has sent before, but a new window of Android's begins with that of the phone. */
export const setNavigationBarTheme = (theme: ColorMode) => {
  if (!isAndroid) return
  const isDark = theme === 'dark'
  NavigationBar.setStyle(isDark ? 'dark' : 'light')
  NavigationBar.setStyle(isDark ? 'light' : 'dark')
}
