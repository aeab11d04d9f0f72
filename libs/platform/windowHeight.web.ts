import { useWindowDimensions } from 'react-native'

/** In points, with what the keyboard covers: an iPhone's browser takes that off its own measure. */
export const useWindowHeight = () => {
  const { height } = useWindowDimensions()
  return Math.max(height, document.documentElement.clientHeight)
}
