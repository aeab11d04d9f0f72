/*
 * Draws a row with an optional icon at its start and its cells side by side in the rest of the
 * width. The spacing props go to the outer box, the height to the view within it.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'

export type TableRowProps = SpacingProps & {
  children?: ReactNode
  icon?: ReactNode
  /** In points. Without it the row is as high as its cells. */
  height?: number
  onPress?: (event: GestureResponderEvent) => void
  testID?: string
}

export const PlainTableRow = ({ children, icon, height, onPress, testID, ...props }: TableRowProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  // A row that gains or loses its handler changes its element type, so React mounts its children
  // anew and their state is lost.
  const Box = onPress ? Touchable : View
  return (
    <Box onPress={onPress} testID={testID} style={spacingStyle}>
      <View style={[styles.row, height === undefined ? styles.natural : { height }]}>
        {icon && <View style={styles.icon}>{icon}</View>}
        <View style={styles.cells}>{children}</View>
      </View>
    </Box>
  )
}

/**
 * A minimum height includes the padding, so the cells need this minimum too: even an empty row is
 * then 22 points plus its padding high.
 */
const MIN_HEIGHT = 22

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  natural: { minHeight: MIN_HEIGHT, paddingVertical: spacing[3] },
  icon: { marginRight: spacing[3] },
  cells: {
    flex: 1,
    minHeight: MIN_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
})
