import { BORDER_RADIUS_MAP, type ButtonSize } from '../button/sizes'
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'
import { spacing } from '../tokens/metrics'

export type IconButtonTone = 'primary' | 'neutral' | 'positive' | 'negative' | 'warning' | 'info'

type Colors = { color: string; activeColor: string }

const { green, grey, purple, red, yellow } = color

const colors = (color: string, activeColor: string): Colors => ({ color, activeColor })

const COLORS: Record<IconButtonTone, Themed<Colors>> = {
  primary: { light: colors(purple[500], purple[600]), dark: colors(purple[400], purple[200]) },
  neutral: { light: colors(grey[700], grey[1200]), dark: colors(grey[500], grey[50]) },
  positive: { light: colors(green[400], green[200]), dark: colors(green[200], green[300]) },
  negative: { light: colors(red[500], red[300]), dark: colors(red[300], red[400]) },
  warning: { light: colors(yellow[400], yellow[700]), dark: colors(yellow[300], yellow[400]) },
  info: { light: colors(purple[500], purple[700]), dark: colors(purple[400], purple[200]) },
}

/** Of an icon without a surface. */
export const useZimIconButtonColors = (tone: IconButtonTone) => COLORS[tone][useTheme()]

const size = (name: ButtonSize, iconSize: number, padding: number) => ({
  iconSize,
  padding,
  borderRadius: BORDER_RADIUS_MAP[name],
})

const SIZES = {
  xl: size('xl', 32, spacing[5]),
  lg: size('lg', 28, spacing[4]),
  md: size('md', 24, spacing[3]),
  sm: size('sm', 20, 6),
  xs: size('xs', 16, spacing[2]),
}

export const useZimIconButtonSizes = (name: ButtonSize) => SIZES[name]
