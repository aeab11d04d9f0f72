import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLayout } from '../hooks'
import { spacing } from '../tokens/metrics'

/** Beside a title without controls, in points. */
const MARGIN = spacing[4]

/**
 * The controls beside a title. Both sides are equally wide, which centres the title, until it is so long that each side
 * shrinks to its controls.
 */
export const NavBarSide = ({ isEnd = false, children }: { isEnd?: boolean; children: ReactNode }) => {
  const { layout, onLayout } = useLayout()
  return (
    <View style={[styles.side, isEnd && styles.end, { minWidth: Math.max(layout.width, MARGIN) }]}>
      <View style={styles.controls} onLayout={onLayout}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  side: { flexDirection: 'row', flexGrow: 1, flexShrink: 0, flexBasis: 0 },
  end: { justifyContent: 'flex-end' },
  controls: { flexDirection: 'row', alignItems: 'center', flexShrink: 0 },
})
