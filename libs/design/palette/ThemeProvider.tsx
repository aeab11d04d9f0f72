import { createContext, type ReactNode } from 'react'
import type { Palette } from './ref'

export type PaletteName = 'base' | 'dark'
export type ThemeDefinition = Readonly<Record<PaletteName, Palette>>

/** The palette that was chosen. Its colours are worked out when the first component asks for them. */
export const ThemeContext = createContext<{ name: PaletteName; themeDefinition?: ThemeDefinition }>({
  name: 'base',
})

interface ThemeProviderProps {
  name: PaletteName
  /** The app's own palettes if none are given. */
  themeDefinition?: ThemeDefinition
  children?: ReactNode
}

/** Gives the legacy components their colours, with the named palette laid over the base palette. */
export const ThemeProvider = ({ name, themeDefinition, children }: ThemeProviderProps) => (
  <ThemeContext value={{ name, themeDefinition }}>{children}</ThemeContext>
)
