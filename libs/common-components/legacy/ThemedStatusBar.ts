// Part of the package's interface; the app's own screens don't show it.

import { useEffect } from 'react'
import { colors, useThemeContext, type PaletteName, type Theme } from '@veltra/design/palette'
import { isDark } from '@veltra/design/palette/colorMath'
import { setStatusBarColor, setStatusBarStyle, type StatusBarStyle } from '@veltra/platform/statusBar'

export type StatusBarType = 'brand' | 'black' | 'backgroundPrimary' | 'backgroundSecondary'

/** The colour of the status bar, and the style of what the system writes on it. */
export const getThemedStatusBarStyle = (
  type: StatusBarType,
  theme: Pick<Theme['theme'], 'backgroundPrimary' | 'backgroundSecondary'>,
  name: PaletteName,
): { barStyle: StatusBarStyle; backgroundColor: string } => {
  const backgroundColor = {
    black: colors.Black,
    backgroundPrimary: theme.backgroundPrimary,
    backgroundSecondary: theme.backgroundSecondary,
    brand: name === 'base' ? colors.Brand : colors.Black,
  }[type]
  return { barStyle: isDark(backgroundColor) ? 'light-content' : 'dark-content', backgroundColor }
}

export const ThemedStatusBar = ({ type = 'brand' }: { type?: StatusBarType }) => {
  const { theme, name } = useThemeContext()
  const { barStyle, backgroundColor } = getThemedStatusBarStyle(type, theme, name)
  useEffect(() => {
    setStatusBarStyle(barStyle)
    setStatusBarColor(backgroundColor)
  }, [barStyle, backgroundColor])
  return null
}
