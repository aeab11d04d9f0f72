import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import { ScreenWrapperWithProgress } from '../components/ScreenWrapperWithProgress'
import { useProcessing } from '../hooks/useProcessing'

/** The exchange works on the answers. The screen moves on by itself. */
export const OnboardingKycSubmitProcessingView = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  useProcessing()
  return (
    <ScreenWrapperWithProgress
      scrollable
      currentProgress={5}
      totalProgressCount={6}
      onClose={() => navigate(config.homeScreen)}
    >
      <Screen.ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Layout align="center" gap={5} spacingHorizontal={5} role="status">
          <LoadingSpinner isLarge />
          <Text type="heading1" textAlign="center">
            {t('ONBOARDING.KYC_FLOW.LOADING.VERIFICATION.TITLE')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t('ONBOARDING.KYC_FLOW.LOADING.VERIFICATION.SUBTITLE')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </ScreenWrapperWithProgress>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } })
