import { Appearance } from 'react-native'
import { chosenMode$ } from './colorMode'

/** The keyboard, pickers and menus of the phone take the theme that the user has chosen. */
export const switchDarkTheme = (isDark: boolean, isChosen: boolean) => {
  const mode = isDark ? 'dark' : 'light'
  chosenMode$.next(isChosen ? mode : undefined)
  Appearance.setColorScheme(isChosen ? mode : 'unspecified')
}
