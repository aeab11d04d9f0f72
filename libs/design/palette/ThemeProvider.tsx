import { createContext, use, type ReactNode } from 'react'
import { ColorPalettes, type PaletteKey } from './ColorPalettes'
import type { Palette } from './ref'
import { resolvePalette } from './resolvePalette'

export type PaletteName = 'base' | 'dark'
export type ThemeDefinition = Readonly<Record<PaletteName, Palette>>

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

export const ThemeContext = createContext(resolveTheme(ColorPalettes, 'base'))

export const useThemeContext = () => use(ThemeContext)

/** Gives the legacy components their colours, with the named palette laid over the base palette. */
export const ThemeProvider = ({
  name,
  themeDefinition,
  children,
}: {
  name: PaletteName
  themeDefinition: ThemeDefinition
  children?: ReactNode
}) => <ThemeContext value={resolveTheme(themeDefinition, name)}>{children}</ThemeContext>
