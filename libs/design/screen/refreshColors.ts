import { useTheme } from '../theme'
import { color } from '../tokens/colors'

const { grey } = color

const COLORS = {
  light: { indicator: grey[700], disc: grey[100] },
  dark: { indicator: grey[500], disc: grey[1000] },
}

/** Of the spinner that a pull shows, for either platform. */
export const useRefreshColors = () => {
  const { indicator, disc } = COLORS[useTheme()]
  return { tintColor: indicator, colors: [indicator], progressBackgroundColor: disc }
}
