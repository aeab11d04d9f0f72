import { useTranslation } from 'react-i18next'
import { InfoCircle } from '@veltra/design/icons/InfoCircle'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** For who gets on with none of their codes. */
export const AccountActivationTips = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Touchable
      accessible
      accessibilityRole="button"
      onPress={() => navigate('OnboardingAccountActivationTipsPanel')}
    >
      <Layout horizontal align="center" gap={2}>
        <Text tone="brand">{t('ONBOARDING.VERIFY_EMAIL.ACTIVATION_TIPS_TITLE')}</Text>
        <InfoCircle size="sm" />
      </Layout>
    </Touchable>
  )
}
