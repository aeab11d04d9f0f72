import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

/**
 * The frame of a row, shared with its skeleton so that both line up. "BTC 25Dec26" and its leverage fit on small phones. A
 * long price takes room from the sparkline.
 */
export const marketItemStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing[2],
  },
  besideIcon: { marginLeft: spacing[4] },
  label: { width: '43%', gap: spacing[1] },
  sparkline: { flex: 1, alignItems: 'center', overflow: 'hidden' },
  price: { flexShrink: 0, minWidth: '31%', maxWidth: '57%', alignItems: 'flex-end', gap: spacing[1] },
})
