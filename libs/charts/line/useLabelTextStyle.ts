/*
 * Styles a chart's labels as captions in the theme's primary text colour; it is a hook because it
 * reads the theme's context.
 */
import type { TextStyle } from 'react-native'
import { Typography } from '@veltra/design/palette/Typography'
import { useThemeContext } from '@veltra/design/palette/useThemeContext'

export const useLabelTextStyle = (): TextStyle => ({
  ...Typography.caption2,
  color: useThemeContext().theme.textPrimary,
  paddingHorizontal: 8,
})
