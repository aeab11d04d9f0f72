import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useSignInAnew } from '../hooks/useSignInAnew'

export const CreateNewPasswordSuccess = () => {
  const { t } = useTranslation()
  const signInAnew = useSignInAnew()
  const signIn = () => {
    trackEvent('Onboarding - New password success: sign in')
    signInAnew()
  }
  return (
    <Screen
      scrollable
      footer={
        <Button
          text={t('AUTH.CREATE_NEW_PASSWORD_SUCCESS.BUTTON_TITLE')}
          onPress={signIn}
          spacingHorizontal={5}
        />
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={7} gap={4}>
          <Illustration name="checkMark" context="screen" style={{ marginTop: 72 }} />
          <Text type="heading4" textAlign="center">
            {t('AUTH.CREATE_NEW_PASSWORD_SUCCESS.TITLE')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {t('AUTH.CREATE_NEW_PASSWORD_SUCCESS.SUBTITLE')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
