import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useContainerBackgroundColor } from '@veltra/design/container'
import { Foundation } from '@veltra/design/Foundation'
import { GradientContainer } from './bottom-sheet/GradientContainer'
import { useDefaultSpacingBottom } from './hooks/useDefaultSpacingBottom'

const HEIGHT = 48

/** A row over the end of a screen, below which the content fades out. */
export const FloatingFooter = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets()
  return (
    <>
      <GradientContainer absolute color={useContainerBackgroundColor()} height={HEIGHT + bottom} />
      <View style={[styles.row, { bottom: useDefaultSpacingBottom() }]}>{children}</View>
    </>
  )
}

const { spacing } = Foundation

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    right: spacing[5],
    left: spacing[5],
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
  },
})
