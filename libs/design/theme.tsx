import { createContext, use, type ReactNode } from 'react'

export type ThemeName = 'light' | 'dark'

/** A value for each theme, looked up as `colors[useTheme()]`. */
export type Themed<Value> = Record<ThemeName, Value>

const ThemeContext = createContext<ThemeName>('light')

export const ThemeProvider = ({ theme, children }: { theme: ThemeName; children?: ReactNode }) => (
  <ThemeContext value={theme}>{children}</ThemeContext>
)

export const useTheme = () => use(ThemeContext)
