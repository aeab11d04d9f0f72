import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** What the lowest element of a screen keeps free beneath it. */
export const useDefaultSpacingBottom = () => {
  const { bottom } = useSafeAreaInsets()
  return bottom > 0 ? bottom + 16 : 24
}
