import { useEffect, useState } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { trackEvent } from '@veltra/app-shared/tracking'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Button } from '@veltra/design/button'
import { Checkbox } from '@veltra/design/checkbox'
import { CloseCircle } from '@veltra/design/icons/CloseCircle'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { FoundationText, Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import { acceptFuturesTermsAndConditions } from '@veltra/futures/slice/actions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { useTermsAcceptance } from '../hooks/useTermsAcceptance'

const AcceptanceError = () => {
  const { t } = useTranslation()
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <Notification
      tone="negative"
      icon={CloseCircle}
      title={t('futuresGetStarted.acceptTermsErrorTitle')}
      renderTextWithLink={type => (
        <Trans
          i18nKey="futuresGetStarted.acceptTermsErrorMessage"
          components={[
            <FoundationText key="link" type={type} accessibilityRole="link" onPress={handlePress} />,
          ]}
        />
      )}
      spacingBottom={5}
    />
  )
}

const openTerms = () => {
  trackEvent('Futures Terms and and conditions learn more')
  void openInAppBrowser('futuresTerms')
}

/** Opens a futures account for who accepts the terms. */
export const FuturesAcceptTermsAndConditionsPanel = () => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  const { navigate, goBack, leadOn } = useNavigation()
  const whenInFront = useWhenInFront()
  const { isAccepting, hasAccount } = useTermsAcceptance()
  const [isTicked, setIsTicked] = useState(false)
  const [hasTried, setHasTried] = useState(isAccepting)
  if (isAccepting && !hasTried) setHasTried(true)
  const isDone = hasTried && !isAccepting
  useEffectOnce(() => trackEvent('Futures Terms and conditions opened'))

  const proceed = useEffectEvent(async () => {
    if (!(await whenInFront())) return
    const hasMoney = hasNoBalancesSelector(store.getState()) === false
    leadOn(() =>
      navigate(hasMoney ? Routes.FuturesTransferFundsPanel : Routes.FuturesDepositFundsPanel, {
        replaceCurrentScreen: true,
      }),
    )
  })
  useEffect(() => {
    if (isDone && hasAccount) void proceed()
  }, [isDone, hasAccount])

  const dismiss = () => {
    trackEvent('Futures Terms and conditions closed')
    goBack()
  }
  const accept = () => {
    trackEvent('Futures Terms and and conditions accepted')
    store.dispatch(acceptFuturesTermsAndConditions())
  }
  return (
    <BottomSheet title={t('futuresGetStarted.acceptTerms')} onDismiss={dismiss}>
      <Text type="body1" tone="neutral" textAlign="center" spacingBottom={6}>
        {t('futuresGetStarted.acceptTermsDescription')}
      </Text>
      <Layout horizontal align="center" gap={4} spacingBottom={6}>
        <Checkbox
          selected={isTicked}
          onPress={setIsTicked}
          accessibilityLabel={t('futuresGetStarted.acceptTermsStatement').replace(/<\/?\d+>/g, '')}
        />
        <Layout flex>
          <Text type="body1" onPress={() => setIsTicked(!isTicked)}>
            <Trans
              i18nKey="futuresGetStarted.acceptTermsStatement"
              components={[
                <Text key="link" type="body1" tone="brand" accessibilityRole="link" onPress={openTerms} />,
              ]}
            />
          </Text>
        </Layout>
      </Layout>
      {isDone && !hasAccount && <AcceptanceError />}
      <Button
        text={t('futuresGetStarted.continue')}
        disabled={!isTicked}
        loading={isAccepting}
        onPress={accept}
      />
    </BottomSheet>
  )
}
