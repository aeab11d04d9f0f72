import { FlatList, StyleSheet, type FlatListProps, type ViewStyle } from 'react-native'

/** A browser scrolls rows that stay more smoothly than rows that are used again for others. */
export const LongList = <Item,>({ contentContainerStyle, ...props }: FlatListProps<Item>) => (
  <FlatList {...props} contentContainerStyle={[contentContainerStyle, styles.content]} />
)

const styles = StyleSheet.create({
  // A browser can't lay out a row alone inside a flexible box: all others would follow with each that is drawn.
  content: { display: 'block' } as unknown as ViewStyle,
})
