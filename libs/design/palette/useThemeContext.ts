/*
 * Registers with the provider how a named palette becomes a theme, kept per definition object and
 * name, and hands out the theme context.
 */
import { use } from 'react'
import { ColorPalettes } from './ColorPalettes'
import { resolvePalette } from './resolvePalette'
import {
  setPalettes,
  ThemeContext,
  type PaletteName,
  type ResolvedTheme,
  type ThemeDefinition,
} from './ThemeProvider'

const resolved = new WeakMap<ThemeDefinition, Partial<Record<PaletteName, ResolvedTheme>>>()

setPalettes((name, definition = ColorPalettes) => {
  const themes = resolved.get(definition) ?? {}
  resolved.set(definition, themes)
  // Merging comes before resolving, so a reference in the base sees the named palette's own
  // colours.
  return (themes[name] ??= resolvePalette({ ...definition.base, ...definition[name] }) as ResolvedTheme)
})

export const useThemeContext = () => use(ThemeContext)
