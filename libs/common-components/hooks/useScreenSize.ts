import { useWindowDimensions } from 'react-native'
import { useWindowHeight } from '@veltra/platform/windowHeight'

/** Lower than that a phone shows little beside the keyboard or a panel. */
const SHORT_SCREEN = 700

/** With letters of the usual size; larger ones take as much room as on a phone that is narrower. */
const NARROW_SCREEN = 300

export const useScreenSize = () => {
  const { width, fontScale } = useWindowDimensions()
  const height = useWindowHeight()
  return {
    width,
    height,
    isScreenShort: height < SHORT_SCREEN,
    isScreenNarrow: width / fontScale < NARROW_SCREEN,
  }
}
