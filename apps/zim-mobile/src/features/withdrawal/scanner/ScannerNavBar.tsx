import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { IconButton } from '@veltra/design/icon-button'
import { Close } from '@veltra/design/icons/Close'
import { NAV_BAR_MIN_HEIGHT } from '@veltra/design/nav-bar'
import { Text } from '@veltra/design/text'
import { ThemeProvider } from '@veltra/design/theme'

const { spacing } = Foundation

export interface ScannerNavBarProps {
  title: string
  subtitle: string
  onClose: () => void
}

/** Lies over the picture of the camera, which is dark in both themes. */
export const ScannerNavBar = ({ title, subtitle, onClose }: ScannerNavBarProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  return (
    <ThemeProvider theme="dark">
      <View style={[styles.bar, { marginTop: top }]}>
        <View style={styles.texts}>
          <Text type="heading5" numberOfLines={1} textAlign="center">
            {title}
          </Text>
          <Text type="body2" tone="neutral" textAlign="center">
            {subtitle}
          </Text>
        </View>
        <View style={styles.close}>
          <IconButton
            size="md"
            tone="neutral"
            emphasis="none"
            icon={Close}
            accessibilityLabel={t('Shared.close')}
            onPress={onClose}
          />
        </View>
      </View>
    </ThemeProvider>
  )
}

const styles = StyleSheet.create({
  bar: { minHeight: NAV_BAR_MIN_HEIGHT, justifyContent: 'center' },
  texts: { paddingHorizontal: spacing[10] },
  close: { position: 'absolute', end: spacing[4] },
})
