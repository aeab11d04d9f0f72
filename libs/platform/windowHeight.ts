import { useWindowDimensions } from 'react-native'

/** In points, with what the keyboard covers. */
export const useWindowHeight = () => useWindowDimensions().height
