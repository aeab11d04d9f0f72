import { ICON_TONE } from '../icons/core/constants'
import { useTheme, type Themed } from '../theme'
import { color } from '../tokens/colors'

export type CircleIconSize = 'xl' | 'lg' | 'md' | 'sm' | 'xs' | 'xxs'
export type CircleIconTone = 'primary' | 'neutral' | 'positive' | 'negative' | 'warning' | 'info'

const { green, grey, purple, red, yellow } = color

const SIZES: Record<CircleIconSize, { backgroundSize: number; iconSize: number }> = {
  xl: { backgroundSize: 48, iconSize: 32 },
  lg: { backgroundSize: 40, iconSize: 24 },
  md: { backgroundSize: 32, iconSize: 24 },
  sm: { backgroundSize: 24, iconSize: 16 },
  xs: { backgroundSize: 20, iconSize: 14 },
  xxs: { backgroundSize: 16, iconSize: 12 },
}

const NEUTRAL = { light: grey['opacity-16'], dark: grey['opacity-32'] }

const TINTS: Record<CircleIconTone, Themed<string>> = {
  primary: { light: purple['opacity-16'], dark: purple['opacity-16'] },
  neutral: NEUTRAL,
  positive: { light: green['opacity-16'], dark: green['opacity-48'] },
  negative: { light: red['opacity-16'], dark: red['opacity-40'] },
  warning: { light: yellow['opacity-16'], dark: yellow['opacity-32'] },
  info: NEUTRAL,
}

export const useCircleIconStyles = ({ size, tone }: { size: CircleIconSize; tone: CircleIconTone }) => {
  const theme = useTheme()
  return { ...SIZES[size], backgroundColor: TINTS[tone][theme], iconColor: ICON_TONE[tone][theme] }
}
