import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'

const COLORS = {
  dark: { positive: color.green[200], negative: color.red[400] },
  light: { positive: color.green[300], negative: color.red[400] },
}

/** What is bought and what is sold. */
export const useChartColors = () => COLORS[useTheme()]
