import { Dimensions } from 'react-native'

/** In points. Lower screens show little at a time and need tighter rows. */
const SHORT_SCREEN = 700

/** Picks what fits the device: the first value, or the second one on a short screen. */
export const sizeSelect = <Value>(regular: Value, short: Value) =>
  Dimensions.get('window').height < SHORT_SCREEN ? short : regular
