import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

export const marketListStyles = StyleSheet.create({
  row: { paddingHorizontal: spacing[5], paddingVertical: spacing[4] },
})
