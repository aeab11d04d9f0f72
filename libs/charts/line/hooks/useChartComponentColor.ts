/*
 * Settles the colour of a chart part and adapts it to the dark theme.
 */
import { toVisibleOnDark } from '@veltra/design/palette/assetContrast'
import { useThemeContext } from '@veltra/design/palette/useThemeContext'
import { useChartInteractionsContext } from '../context'

/** A part's own colour, else that of its chart, else the theme's. */
export const useChartComponentColor = (color?: string, colorKey?: string) => {
  const { contextColor, contextColorKey } = useChartInteractionsContext()
  const { name, theme } = useThemeContext()
  // At each level the theme key goes before the plain colour, and a key that the theme lacks falls
  // through to the next choice.
  const chosen =
    (colorKey && theme[colorKey]) ||
    color ||
    (contextColorKey && theme[contextColorKey]) ||
    contextColor ||
    theme.primary
  // Comes last, so that it covers the theme's own colours too.
  return name === 'dark' ? toVisibleOnDark(chosen) : chosen
}
