import type { Themed } from '../../theme'
import { color } from '../../tokens/colors'

const { green, grey, purple, red, yellow } = color

export const ICON_TONE = {
  primary: { light: purple[500], dark: purple[300] },
  neutral: { light: grey[700], dark: grey[500] },
  dimmed: { light: grey[600], dark: grey[600] },
  positive: { light: green[400], dark: green[100] },
  warning: { light: yellow[300], dark: yellow[200] },
  negative: { light: red[400], dark: red[100] },
  info: { light: grey[700], dark: grey[500] },
  brand: { light: grey[700], dark: grey[500] },
} satisfies Record<string, Themed<string>>

export type IconTone = keyof typeof ICON_TONE

/** In points. The small steps match the line heights of the texts that icons stand beside. */
export const ICON_SIZE = { xxs: 12, xs: 16, sm: 20, md: 24, lg: 28, xl: 32, xxl: 40 }

export type IconSize = keyof typeof ICON_SIZE

/** In units of the 24-unit box. */
export const ICON_STROKE_WIDTH = 1.75

export const ICON_DISABLED_STYLE: { color?: Themed<string>; opacity?: number } = { opacity: 0.4 }
