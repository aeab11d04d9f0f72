import { NavigationBar } from 'expo-navigation-bar'
import { Appearance } from 'react-native'
import { chosenMode$ } from './colorMode'
import { isAndroid } from './os'

/** The keyboard, pickers, menus and own buttons of the phone take the theme that the user has chosen. */
export const switchDarkTheme = (isDark: boolean, isChosen: boolean) => {
  const mode = isDark ? 'dark' : 'light'
  chosenMode$.next(isChosen ? mode : undefined)
  Appearance.setColorScheme(isChosen ? mode : 'unspecified')
  if (isAndroid) NavigationBar.setStyle(isDark ? 'light' : 'dark')
}
