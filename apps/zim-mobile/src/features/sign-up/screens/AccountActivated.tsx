import { useTranslation } from 'react-i18next'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Card } from '@veltra/design/card'
import { UserPlus } from '@veltra/design/icons/UserPlus'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { OnboardingWrapperView } from '@veltra/onboarding/frame/OnboardingWrapperView'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import { CheckRow } from '../components/CheckRow'

const BULLETS = [1, 2, 3]

const Header = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { goBackTo } = useParams<'OnboardingAccountActivated'>()
  const verifyLater = () => navigate(Routes.AccountActivatedAbandonPanel, { goBackTo })
  useAndroidBackButton(() => {
    verifyLater()
    return true
  })
  return (
    <Screen.NavBar
      headerRight={
        <Button
          emphasis="none"
          tone="neutral"
          size="md"
          text={t('ONBOARDING.ACCOUNT_ACTIVATED.VERIFY_LATER')}
          onPress={verifyLater}
          spacingEnd={5}
        />
      }
    />
  )
}

/** The new user is signed in. Money can come once the exchange knows who they are. */
export const AccountActivated = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const text = (name: string) => t(`ONBOARDING.ACCOUNT_ACTIVATED.${name}`)

  const verify = () => {
    trackEvent('Onboarding - Activate activated: Personal verification')
    // Who comes back here may have told something already.
    navigateToTheNextScreen()
  }
  const verifyBusiness = () => {
    trackEvent('Onboarding - Activate activated: Business verification')
    navigate('VerifyAsBusinessPanel')
  }
  return (
    <OnboardingWrapperView
      intlPrefix="ONBOARDING.ACCOUNT_ACTIVATED"
      Header={Header}
      primaryButtonText="ONBOARDING.ACCOUNT_ACTIVATED.NEXT"
      onPrimaryButtonPress={verify}
    >
      <Card>
        <Layout gap={4}>
          <UserPlus />
          <Text type="heading5">{text('PERSONAL_TITLE')}</Text>
          <Text tone="neutral">{text('PERSONAL_DESCRIPTION')}</Text>
          {BULLETS.map(number => (
            <CheckRow key={number} title={text(`PERSONAL_BULLET${number}`)} />
          ))}
        </Layout>
      </Card>
      <Text type="body2" tone="neutral">
        {text('BUSINESS_DESCRIPTION')}{' '}
        <Text type="label1" tone="brand" role="link" onPress={verifyBusiness}>
          {text('BUSINESS_LINK')}
        </Text>
      </Text>
    </OnboardingWrapperView>
  )
}
