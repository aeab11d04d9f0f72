import { StyleSheet, View } from 'react-native'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Text } from '@veltra/design/text'

const { color, spacing } = Foundation
const RawText = getFoundationalComponent(Text)

const Part = ({ children }: { children: string }) => (
  // As the field writes.
  <RawText type="plex/16/medium" color={color.grey[600]}>
    {children}
  </RawText>
)

/** Shows what is still missing of a number, before the digits that the field below shows itself. */
export const PartialSSNMask = ({ value, length }: { value: string; length: number }) => (
  <View style={styles.mask} aria-hidden>
    <Part>{`XXX - XX - ${'X'.repeat(Math.max(0, length - value.length))}`}</Part>
    <View style={styles.unseen}>
      <Part>{value}</Part>
    </View>
  </View>
)

const styles = StyleSheet.create({
  mask: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: spacing[4],
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  unseen: { opacity: 0 },
})
