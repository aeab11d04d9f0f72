import { StyleSheet, View } from 'react-native'
import type { GroupPosition } from '@veltra/design/groupPosition'
import { Text } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { useReadOut } from '@veltra/platform/readOut'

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

/** What is wrong with a field of the group. */
export const OrderFormInputError = ({ error, groupPosition, testID }: OrderFormInputErrorProps) => (
  <View
    style={[styles.box, useZimBorderStyle(groupPosition).errorBorderStyle]}
    {...useReadOut(error)}
    testID={testID}
  >
    <Text tone="negative">{error}</Text>
  </View>
)

const styles = StyleSheet.create({
  box: {
    backgroundColor: color.red['opacity-16'],
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
})
