import { StyleSheet, View } from 'react-native'
import { Text } from '../text'
import { spacing } from '../tokens/metrics'

export const NavBarTitle = ({ title, subtitle }: { title?: string; subtitle?: string }) => (
  <View style={styles.titles}>
    {title && (
      <Text type="heading5" numberOfLines={1} textAlign="center" accessibilityRole="header">
        {title}
      </Text>
    )}
    {subtitle && (
      <Text type="caption1" tone="neutral" numberOfLines={1} textAlign="center">
        {subtitle}
      </Text>
    )}
  </View>
)

const styles = StyleSheet.create({
  titles: { flexShrink: 1, justifyContent: 'center', paddingHorizontal: spacing[2] },
})
