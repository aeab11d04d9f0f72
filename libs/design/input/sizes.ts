import { useWindowDimensions } from 'react-native'

export type InputSize = 'lg' | 'md'

type InputSizes = {
  minHeight: number
  /** Of the raised label, in points from the upper edge. */
  top: number
}

const SIZES: Record<InputSize, InputSizes> = {
  lg: { minHeight: 56, top: 7 },
  md: { minHeight: 44, top: 4 },
}

/** Fields grow with the texts that the user has made larger in the phone's settings. */
export const useZimInputSizes = (size: InputSize) => {
  const { fontScale } = useWindowDimensions()
  const { minHeight, top } = SIZES[size]
  return { minHeight: minHeight * fontScale, top: top * fontScale, fontScale }
}

/** What the text keeps free for the raised label above it. */
export const toLabelOffset = (minHeight: number, isMultiline: boolean) =>
  Math.round(minHeight / 4 + 5) - (isMultiline ? 0 : 4)
