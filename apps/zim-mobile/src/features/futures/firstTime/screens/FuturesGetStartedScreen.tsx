import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { FuturesFeatures } from '../components/FuturesFeatures'
import { useTermsAcceptance } from '../hooks/useTermsAcceptance'

/** Introduces futures to who has no account for them. */
export const FuturesGetStartedScreen = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { isAccepting } = useTermsAcceptance()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const hasContinued = useRef(false)
  useUnmount(() => trackEvent('Futures Get started - closed'))

  // The terms lie above, and stay until the user has read how it went.
  const leave = useEffectEvent(useLeaveScreen())
  const wasAccepting = useRef(isAccepting)
  useEffect(() => {
    const hasEnded = wasAccepting.current && !isAccepting
    wasAccepting.current = isAccepting
    if (!hasEnded || !hasContinued.current) return
    hasContinued.current = false
    leave()
  }, [isAccepting])

  const learnMore = () => {
    trackEvent('Futures Learn more opened', { openedFrom: 'futures get started' })
    navigate(Routes.FuturesLearnMore)
  }
  const proceed = () => {
    trackEvent('Futures Get started - continue selected')
    // A link leads here also who hasn't signed in.
    if (!isAuthenticated) return navigate(Routes.FTUEPanel)
    hasContinued.current = true
    navigate(Routes.FuturesAcceptTermsAndConditionsPanel)
  }
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={goBack} />}
      footer={
        <Button
          text={t('futuresGetStarted.continue')}
          loading={isAccepting}
          spacingHorizontal={6}
          onPress={proceed}
        />
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={6} spacingBottom={6}>
          <Illustration name="futures" />
          <Text type="heading3" textAlign="center" spacingTop={5}>
            {t('futuresGetStarted.title')}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center" spacingTop={3} spacingBottom={7}>
            {t('futuresGetStarted.tradingRangeAndPayouts')}
          </Text>
          <FuturesFeatures />
          <Text tone="brand" textAlign="center" spacingTop={7} accessibilityRole="link" onPress={learnMore}>
            {t('futuresGetStarted.learnMore')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
