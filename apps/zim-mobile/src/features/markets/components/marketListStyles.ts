import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

export const marketListStyles = StyleSheet.create({
  // The list would clip a focus ring around the row.
  row: { paddingHorizontal: spacing[5], paddingVertical: spacing[4], outlineOffset: -2 },
})
