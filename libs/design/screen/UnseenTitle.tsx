import { StyleSheet, Text } from 'react-native'

/** Names a screen that shows no title, for those who listen to it and for the browser's tab. */
export const UnseenTitle = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
)

// Screen readers pass over what is transparent as a whole, or has no size.
const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent', fontSize: 1 },
})
