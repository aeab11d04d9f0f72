import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'

const { spacing } = Foundation

export type ListFooterButtonProps = {
  title?: string
  onPress?: () => void
  isLoading?: boolean
  hidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** Lets the user load more of a list. */
export const ListFooterButton = ({
  title,
  onPress,
  isLoading = false,
  hidden = false,
  style,
}: ListFooterButtonProps) => {
  const { t } = useTranslation()
  if (hidden) return null
  if (isLoading) {
    return (
      <View style={styles.spinner}>
        <LoadingSpinner />
      </View>
    )
  }
  return (
    <View style={[styles.footer, style]}>
      <View style={styles.center}>
        <Text tone="brand" onPress={onPress} accessibilityRole="button">
          {title || t('Shared.load-more')}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  spinner: { marginTop: spacing[7], marginBottom: spacing[9] },
  footer: { marginTop: spacing[3], marginBottom: spacing[5] },
  center: { alignItems: 'center', padding: spacing[5] },
})
