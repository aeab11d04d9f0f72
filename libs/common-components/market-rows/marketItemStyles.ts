import { StyleSheet } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'

const { spacing } = Foundation

const SPARKLINE_HEIGHT = 32

/**
 * The frame of a row, shared with its skeleton so that both line up. Names and prices stay whole: where letters are large or
 * names long, the sparkline goes first, and a price never.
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
  label: { flexShrink: 1, gap: spacing[1] },
  /** Has the sparklines of all rows begin in one line. It takes back the gap above it, or rows would outgrow their skeletons. */
  labelWidth: { width: 120, marginTop: -spacing[1] },
  sparkline: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    height: SPARKLINE_HEIGHT,
    overflow: 'hidden',
  },
  /** What doesn't fit beside it goes to the next line, which nobody sees. */
  sparklineStart: { height: SPARKLINE_HEIGHT },
  /** A little less than the line itself, which may lose its ends. */
  sparklineWidth: { width: 56, alignItems: 'center' },
  price: { flexShrink: 0, minWidth: '31%', alignItems: 'flex-end', gap: spacing[1] },
})
