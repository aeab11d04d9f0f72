/*
 * Follows each reference down to a plain string, then applies its opacity or mix on the way back.
 * The two inner functions call each other and share the table of finished colours, so the order of
 * the keys doesn't matter.
 */
import { mix, withAlpha } from './colorMath'
import type { Palette, PaletteValue } from './ref'

/** Gives every key its colour. References see the palette's own colours, also through other references. */
export const resolvePalette = (palette: Palette): Record<string, string> => {
  const resolved: Record<string, string> = {}

  // A colour is stored only after its references are done, so a chain has to end at a plain
  // string.
  const colorOf = (key: string): string => {
    const known = resolved[key]
    if (known !== undefined) return known
    const value = palette[key]
    if (value === undefined) throw new Error(`The palette has no colour "${key}"`)
    return (resolved[key] = toColor(value))
  }

  const toColor = (value: PaletteValue) => {
    if (typeof value === 'string') return value
    const color = colorOf(value.key)
    if (value.opacity !== undefined) return withAlpha(color, value.opacity)
    if (value.mixWith !== undefined) return mix(color, colorOf(value.mixWith), value.mixRatio)
    return color
  }

  Object.keys(palette).forEach(colorOf)
  return resolved
}
