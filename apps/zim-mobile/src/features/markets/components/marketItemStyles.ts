import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

/** The frame of a row, shared with its skeleton so that both line up. */
export const marketItemStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  // With a large system font a price that no longer fits beside its label goes below it.
  body: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    marginLeft: spacing[4],
    columnGap: spacing[3],
  },
  label: { flexGrow: 1, flexShrink: 1, gap: spacing[1] },
  price: { marginLeft: 'auto', alignItems: 'flex-end', gap: spacing[1] },
})
