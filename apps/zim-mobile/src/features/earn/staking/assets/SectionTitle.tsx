import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useScreenBackgroundColor } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'

/** Heads a section; the title is the key of its text. The rows scroll away under it. */
export const SectionTitle = ({ title }: { title: string }) => {
  const { t } = useTranslation()
  return (
    <View style={[styles.title, { backgroundColor: useScreenBackgroundColor('primary') }]}>
      <Text type="label2" tone="neutral" accessibilityRole="header">
        {t(title)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ title: { paddingHorizontal: spacing[5], paddingVertical: spacing[3] } })
