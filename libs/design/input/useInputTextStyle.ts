import type { TextStyle } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { useTypeStyle } from '../hooks'
import { useTheme } from '../theme'
import { color } from '../tokens/colors'

const COLORS = { light: color.grey[1200], dark: color.grey[50] }

type Options = {
  /** For a text; a placeholder is lighter. */
  isStrong: boolean
  isMultiline: boolean
}

export const useInputTextStyle = ({ isStrong, isMultiline }: Options): TextStyle => {
  const { lineHeight, ...type } = useTypeStyle(isStrong ? 'plex/16/medium' : 'plex/16/regular')
  return {
    ...type,
    // In a single line an iPhone would set the text lower than the placeholder.
    ...((isAndroid || isMultiline) && { lineHeight }),
    ...(isAndroid && { includeFontPadding: false, textAlignVertical: 'center' }),
    color: COLORS[useTheme()],
  }
}
