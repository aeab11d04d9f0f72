/*
 * Shows an error text in a tinted box and hands the same text to `useReadOut`, whose props go on
 * the box.
 */
import { StyleSheet, View } from 'react-native'
import { useReadOut } from '@veltra/platform/readOut'
import type { GroupPosition } from '../groupPosition'
import { Text } from '../text'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'

/** What is wrong with the field above. */
export const InputError = ({ text, groupPosition }: { text: string; groupPosition?: GroupPosition }) => {
  // Another field of the group comes below, so the bottom corners keep `borderRadius[2]`. The
  // last, a single or an ungrouped one gets `borderRadius[5]`.
  const isFollowed = groupPosition === 'first' || groupPosition === 'middle'
  return (
    <View style={[styles.box, !isFollowed && styles.last]} {...useReadOut(text)}>
      <Text tone="negative">{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    backgroundColor: color.red['opacity-16'],
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
    borderRadius: borderRadius[2],
  },
  last: { borderBottomLeftRadius: borderRadius[5], borderBottomRightRadius: borderRadius[5] },
})
