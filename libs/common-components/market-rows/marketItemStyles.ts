import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

/** The frame of a row, shared with its skeleton so that both line up. "BTC 25Dec26" and its leverage fit on small phones. */
export const marketItemStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: spacing[2] },
  besideIcon: { marginLeft: spacing[4] },
  label: { flex: 1.5, gap: spacing[1] },
  sparkline: { flex: 0.8, alignItems: 'center' },
  price: { flex: 1.1, alignItems: 'flex-end', gap: spacing[1] },
})
