import { BaseThemes, lightTheme } from './baseThemes'
import { colors } from './colors'
import { controlColors } from './controlColors'
import type { LightAndDark, Palette } from './ref'
import { screenColors } from './screenColors'

const appColors = { ...screenColors, ...controlColors }

export type PaletteKey = keyof typeof lightTheme | keyof typeof colors | keyof typeof appColors

const column = (index: 0 | 1) =>
  Object.fromEntries(Object.entries<LightAndDark>(appColors).map(([key, values]) => [key, values[index]]))

const light: Palette = { ...BaseThemes.base, ...colors, ...column(0) }
export const dark: Palette = { ...BaseThemes.dark, ...colors, ...column(1) }

/** The app's colours by key. The dark palette is laid over the base palette, which has every key. */
export const ColorPalettes = { base: light, dark }
