import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { useSurroundingColor } from '@veltra/design/screen/colors'
import { GradientContainer } from './bottom-sheet/GradientContainer'
import { useDefaultSpacingBottom } from './hooks/useDefaultSpacingBottom'

/** A row over the end of a screen. The content fades out above it, and doesn't shine through between what it holds. */
export const FloatingFooter = ({ children }: { children: ReactNode }) => {
  const backgroundColor = useSurroundingColor()
  return (
    <View style={[styles.footer, { backgroundColor, paddingBottom: useDefaultSpacingBottom() }]}>
      <GradientContainer color={backgroundColor} />
      <View style={styles.row}>{children}</View>
    </View>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  // What doesn't fit stands below.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing[2],
    paddingHorizontal: spacing[5],
  },
})
