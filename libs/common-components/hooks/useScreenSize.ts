import { useWindowDimensions } from 'react-native'

/** Lower than that a phone shows little beside the keyboard or a panel. */
const SHORT_SCREEN = 700

export const useScreenSize = () => {
  const { width, height } = useWindowDimensions()
  return { width, height, isScreenShort: height < SHORT_SCREEN }
}
