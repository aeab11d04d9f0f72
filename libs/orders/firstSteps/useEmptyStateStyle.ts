import { useWindowDimensions } from 'react-native'

/** Keeps what an empty screen says clear of the card that suggests the next step, which grows with its letters. */
export const useEmptyStateStyle = () => ({
  style: { paddingBottom: 101 * Math.max(1, useWindowDimensions().fontScale) },
})
