import { dark } from './baseThemes'
import { coinColors } from './coinColors'
import { contrast, isDark, lighten, parseColor, toHex } from './colorMath'
import { colors } from './colors'
import { darkCoinColors } from './darkCoinColors'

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

const darkColors = new Map<string | undefined, string>()

/** An asset's colour on the dark theme. The first answer for a code holds, whatever colour comes later. */
export const getDarkCoinColor = (assetId?: string, color?: string): string => {
  const known = darkColors.get(assetId)
  if (known) return known
  const found = assetId
    ? (darkCoinColors[assetId.toLowerCase()] ?? toVisibleOnDark(color || dark.primary))
    : dark.primary
  darkColors.set(assetId, found)
  return found
}

export const getCoinColor = (
  assetId?: string,
  themeName?: string,
  fallback?: string,
  override?: string,
): string | undefined => {
  const color = override || coinColors[(assetId ?? '').toLowerCase()] || fallback
  return themeName === 'dark' ? getDarkCoinColor(assetId, color) : color
}

/** Black on pale colours, white on all others. */
export const getAssetImageColor = (color?: string) =>
  color && contrast('#ffffff', color) < 1.5 ? '#000000' : '#ffffff'
