import { contrast, isDark, lighten, parseColor, toHex } from './colorMath'
import { colors } from './colors'

const DARK_BACKGROUND = colors.N650
const VISIBLE_CONTRAST = 2.5
const LIGHTNESS_STEP = 0.1
const MAX_STEPS = 4

/** Raises a dark colour until it stands out from the dark background. */
export const toVisibleOnDark = (color: string) => {
  let raised = color
  for (let step = 0; step < MAX_STEPS; step++) {
    if (!isDark(raised) || contrast(raised, DARK_BACKGROUND) >= VISIBLE_CONTRAST) break
    raised = lighten(raised, LIGHTNESS_STEP)
  }
  return toHex(parseColor(raised))
}

/** Black on pale colours, white on all others. */
export const getAssetImageColor = (color?: string) =>
  color && contrast('#ffffff', color) < 1.5 ? '#000000' : '#ffffff'
