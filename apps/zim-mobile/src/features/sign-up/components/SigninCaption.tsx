import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { openSignIn } from '../openSignIn'

/** For who has an account already. */
export const SigninCaption = () => {
  const { t } = useTranslation()
  const signIn = () => {
    trackEvent('Onboarding - Email: Sign in')
    openSignIn()
  }
  return (
    <Layout horizontal wrap align="center" gap={2}>
      <Text tone="neutral">{t('ONBOARDING.EMAIL.ALREADY_HAVE_AN_ACCOUNT')}</Text>
      <Button emphasis="none" size="md" tone="primary" text={t('Login.heading')} onPress={signIn} />
    </Layout>
  )
}
