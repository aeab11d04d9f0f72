import type { ButtonEmphasis } from '../button'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'

const { grey, transparent } = color

const OPEN = {
  light: { activeBackgroundColor: grey['opacity-12'], activeTextColor: grey[1200] },
  dark: { activeBackgroundColor: grey['opacity-32'], activeTextColor: grey[50] },
}

/** While the menu is open; the text keeps its colour as long as something is chosen. */
export const useZimDropdownButtonStyles = (emphasis: ButtonEmphasis) => {
  const styles = OPEN[useTheme()]
  return emphasis === 'none' ? { ...styles, activeBackgroundColor: transparent } : styles
}
