import { useWindowDimensions } from 'react-native'
import { useWindowHeight } from '@veltra/platform/windowHeight'

/** Lower than that a phone shows little beside the keyboard or a panel. */
const SHORT_SCREEN = 700

export const useScreenSize = () => {
  const { width } = useWindowDimensions()
  const height = useWindowHeight()
  return { width, height, isScreenShort: height < SHORT_SCREEN }
}
