import { use } from 'react'
import { ColorPalettes, type PaletteKey } from './ColorPalettes'
import { resolvePalette } from './resolvePalette'
import { ThemeContext, type PaletteName, type ThemeDefinition } from './ThemeProvider'

/** The colour of every key of the palettes; asset codes and keys of other definitions may be missing. */
export type ResolvedTheme = Readonly<Record<PaletteKey, string> & Record<string, string>>
export type Theme = { name: PaletteName; theme: ResolvedTheme }

const resolvedThemes = new WeakMap<ThemeDefinition, Partial<Record<PaletteName, Theme>>>()

const resolveTheme = (definition: ThemeDefinition, name: PaletteName): Theme => {
  const themes = resolvedThemes.get(definition) ?? {}
  resolvedThemes.set(definition, themes)
  return (themes[name] ??= {
    name,
    theme: resolvePalette({ ...definition.base, ...definition[name] }) as ResolvedTheme,
  })
}

export const useThemeContext = () => {
  const { name, themeDefinition = ColorPalettes } = use(ThemeContext)
  return resolveTheme(themeDefinition, name)
}
