import { createContext, use } from 'react'
import { isAndroid } from '@veltra/platform/os'
import { useTheme, type Themed } from '../theme'
import {
  ZIM_CONTAINER_BACKGROUND_COLOR_DARK,
  ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT,
  ZIM_SCREEN_BACKGROUND_COLOR_DARK,
  ZIM_SCREEN_BACKGROUND_COLOR_LIGHT,
} from '../tokens/colors'

export type ScreenTone = 'primary' | 'neutral' | 'brand'
export type ScreenColorTone = Exclude<ScreenTone, 'brand'>

const CONTAINER = { light: ZIM_CONTAINER_BACKGROUND_COLOR_LIGHT, dark: ZIM_CONTAINER_BACKGROUND_COLOR_DARK }

const SCREEN: Record<ScreenColorTone, Themed<string>> = {
  primary: { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK },
  neutral: CONTAINER,
}

export const useScreenBackgroundColor = (tone: ScreenColorTone) => SCREEN[tone][useTheme()]

/** A modal of an iPhone lies over the screen before it and stands out from it. */
export const useZimBackgroundColor = (isModal = false) => {
  const theme = useTheme()
  return !isAndroid && isModal ? CONTAINER[theme] : SCREEN.primary[theme]
}

/** The colour of the screen around, for what floats over its content. */
export const BackgroundColorContext = createContext<string | undefined>(undefined)

export const useSurroundingColor = () => {
  const screenColor = useScreenBackgroundColor('primary')
  return use(BackgroundColorContext) ?? screenColor
}
