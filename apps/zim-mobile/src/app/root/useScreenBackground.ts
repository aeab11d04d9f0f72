import { useTheme } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'

const BACKGROUND = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }

export const useScreenBackground = () => BACKGROUND[useTheme()]
