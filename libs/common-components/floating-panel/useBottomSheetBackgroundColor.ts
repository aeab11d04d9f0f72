/*
 * Gives a bottom sheet its background colour: the theme picks from a table in which only the dark
 * colour depends on the platform.
 */
import { useTheme } from '@veltra/design/theme'
import {
  color,
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { isAndroid } from '@veltra/platform/os'

/**
 * Built once at load, as the platform can't change while the app runs.
 */
const BACKGROUND = {
  light: ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
  dark: isAndroid ? ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK : color.grey[1100],
}

export const useBottomSheetBackgroundColor = () => BACKGROUND[useTheme()]
