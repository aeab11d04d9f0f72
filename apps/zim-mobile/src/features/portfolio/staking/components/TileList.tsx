import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { spacing } from '@veltra/design/tokens/metrics'

/** Tiles side by side, which scroll past the edges of the page. */
export const TileList = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({
  tiles: { gap: spacing[3], paddingHorizontal: spacing[3], paddingBottom: spacing[3] },
})
