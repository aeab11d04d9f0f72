import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { isAndroid } from '@veltra/platform/os'

const BACKGROUND = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }

/** On Android the window behind a navigator would show through while its screens move. */
export const AndroidNavigatorWrapper = ({ children }: { children: ReactNode }) => {
  const backgroundColor = BACKGROUND[useTheme()]
  return isAndroid ? <View style={{ flex: 1, backgroundColor }}>{children}</View> : children
}
