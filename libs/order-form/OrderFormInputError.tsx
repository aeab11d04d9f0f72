import { useContext, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { FloatingPanelContext } from '@veltra/common-components/floating-panel/FloatingPanel'
import type { GroupPosition } from '@veltra/design/groupPosition'
import { Text } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { useReadOut } from '@veltra/platform/readOut'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Only the end of a group is round. */
export const useZimBorderStyle = (groupPosition?: GroupPosition) => {
  const isFollowed = groupPosition === 'first' || groupPosition === 'middle'
  const end = borderRadius[isFollowed ? 2 : 5]
  return {
    errorBorderStyle: {
      borderTopLeftRadius: borderRadius[2],
      borderTopRightRadius: borderRadius[2],
      borderBottomLeftRadius: end,
      borderBottomRightRadius: end,
    },
  }
}

interface OrderFormInputErrorProps {
  error: string
  groupPosition?: GroupPosition
  testID?: string
}

/** What is wrong with a field of the group. Whoever has scrolled on to the last fields would take the button for dead. */
export const OrderFormInputError = ({ error, groupPosition, testID }: OrderFormInputErrorProps) => {
  const box = useRef<View>(null)
  const panel = useContext(FloatingPanelContext)
  const reveal = useEffectEvent(() => {
    if (box.current) panel?.reveal(box.current)
  })
  useEffect(() => reveal(), [])
  return (
    <View
      ref={box}
      style={[styles.box, useZimBorderStyle(groupPosition).errorBorderStyle]}
      {...useReadOut(error)}
      testID={testID}
    >
      <Text tone="negative">{error}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    backgroundColor: color.red['opacity-16'],
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
})
