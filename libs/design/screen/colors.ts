import { createContext, use } from 'react'
import { isAndroid } from '@veltra/platform/os'
import { useContainerBackgroundColor } from '../container/styles'
import { useTheme } from '../theme'
import { ZIM_SCREEN_BACKGROUND_COLOR_DARK, ZIM_SCREEN_BACKGROUND_COLOR_LIGHT } from '../tokens/colors'

export type ScreenTone = 'primary' | 'neutral' | 'brand'
export type ScreenColorTone = Exclude<ScreenTone, 'brand'>

const SCREEN = { light: ZIM_SCREEN_BACKGROUND_COLOR_LIGHT, dark: ZIM_SCREEN_BACKGROUND_COLOR_DARK }

export const useScreenBackgroundColor = (tone: ScreenColorTone) => {
  const containerColor = useContainerBackgroundColor()
  const screenColor = SCREEN[useTheme()]
  return tone === 'neutral' ? containerColor : screenColor
}

/** A modal of an iPhone lies over the screen before it and stands out from it. */
export const useZimBackgroundColor = (isModal = false) =>
  useScreenBackgroundColor(!isAndroid && isModal ? 'neutral' : 'primary')

/** The colour of the screen around, for what floats over its content. */
export const BackgroundColorContext = createContext<string | undefined>(undefined)

export const useSurroundingColor = () => {
  const screenColor = useScreenBackgroundColor('primary')
  return use(BackgroundColorContext) ?? screenColor
}
