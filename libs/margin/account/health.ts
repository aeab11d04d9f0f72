import { useTranslation } from 'react-i18next'
import { useTheme, type Themed } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'

export type MarginHealth = 'healthy' | 'warning' | 'alarming'

/** Of the margin level in per cent. */
export const getMarginHealth = (level?: number | null): MarginHealth | null => {
  if (level === undefined || level === null) return null
  if (level > 80) return 'healthy'
  return level > 40 ? 'warning' : 'alarming'
}

interface Look {
  tone: 'positive' | 'warning' | 'negative'
  bullet: Themed<string>
}

const LOOKS: Record<MarginHealth, Look> = {
  healthy: { tone: 'positive', bullet: { light: color.green[500], dark: color.green[200] } },
  warning: { tone: 'warning', bullet: { light: color.yellow[400], dark: color.yellow[200] } },
  alarming: { tone: 'negative', bullet: { light: color.red[500], dark: color.red[300] } },
}

/** How the health of the margin account is shown. */
export const useMarginHealthTranslation = (health?: MarginHealth | null) => {
  const { t } = useTranslation()
  const theme = useTheme()
  if (!health) return null
  const { tone, bullet } = LOOKS[health]
  return { text: t(`Trades.Positions.healthLevels.${health}`), tone, bulletBackground: bullet[theme] }
}

export const useMarginHealth = (level?: number | null) => useMarginHealthTranslation(getMarginHealth(level))
