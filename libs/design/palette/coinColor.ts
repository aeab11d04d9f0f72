// Part of the package's interface; the app's own screens don't call these.

import { toVisibleOnDark } from './assetContrast'
import { dark } from './baseThemes'
import { coinColors } from './coinColors'
import { darkCoinColors } from './darkCoinColors'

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
