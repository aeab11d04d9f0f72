import { StyleSheet, View } from 'react-native'
import { useContainerBackgroundColor } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'

/** One message: the user's own at the end of the line, those of support at its start. */
export const ChatBubble = ({ text, isOwn }: { text: string; isOwn: boolean }) => {
  const surface = useContainerBackgroundColor()
  return (
    <View style={[styles.bubble, isOwn ? styles.own : styles.other, !isOwn && { backgroundColor: surface }]}>
      <Text type="body1">{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '85%',
    borderRadius: borderRadius[6],
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[4],
  },
  own: { alignSelf: 'flex-end', backgroundColor: color.purple['opacity-16'] },
  other: { alignSelf: 'flex-start' },
})
