import { StatusBar } from 'react-native'
import { isAndroid } from './os'

export type StatusBarStyle = 'light-content' | 'dark-content'

export const setStatusBarStyle = (style: StatusBarStyle) => StatusBar.setBarStyle(style, true)

/** Android alone draws a colour of its own behind the status bar. */
export const setStatusBarColor = (color: string) => {
  if (isAndroid) StatusBar.setBackgroundColor(color, true)
}
