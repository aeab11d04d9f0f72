import { createContext, type ReactNode } from 'react'
import type { PaletteKey } from './ColorPalettes'
import type { Palette } from './ref'

export type PaletteName = 'base' | 'dark'
export type ThemeDefinition = Readonly<Record<PaletteName, Palette>>

/** The colour of every key of the palettes; asset codes and keys of other definitions may be missing. */
export type ResolvedTheme = Readonly<Record<PaletteKey, string> & Record<string, string>>
export type Theme = { readonly name: PaletteName; readonly theme: ResolvedTheme }

type Resolve = (name: PaletteName, definition?: ThemeDefinition) => ResolvedTheme
let resolve: Resolve

/** The palettes come with the first component that reads colours, as the start does without them. */
export const setPalettes = (resolvePalettes: Resolve) => void (resolve = resolvePalettes)

/** Its colours are worked out when the first component asks for them. */
const choose = (name: PaletteName, definition?: ThemeDefinition): Theme => ({
  name,
  get theme() {
    return resolve(name, definition)
  },
})

export const ThemeContext = createContext(choose('base'))

interface ThemeProviderProps {
  name: PaletteName
  /** The app's own palettes if none are given. */
  themeDefinition?: ThemeDefinition
  children?: ReactNode
}

/** Gives the legacy components their colours, with the named palette laid over the base palette. */
export const ThemeProvider = ({ name, themeDefinition, children }: ThemeProviderProps) => (
  <ThemeContext value={choose(name, themeDefinition)}>{children}</ThemeContext>
)
