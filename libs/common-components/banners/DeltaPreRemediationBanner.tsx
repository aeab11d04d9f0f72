/*
 * Shows a notice behind a feature flag and reports three events about it: seen, followed and
 * closed. The flag is checked first, then DismissableBanner decides whether the notice was closed
 * on this route, and Notice mounts only if both let it through.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { deltaRegulatoryDisclaimerSelector } from '@veltra/app-shared/flags/featureSelectors'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { DismissableBanner } from './DismissableBanner'

const openHelpCentre = () => {
  trackEvent('Delta pre-remediation learn more button pressed')
  void openInAppBrowser('helpCenter')
}

/**
 * A component of its own, so that its effect doesn't run while the flag is off or the notice is
 * closed. `onDismiss` is taken out of the props, because the rest is spread last and would
 * otherwise replace the tracked handler below.
 */
const Notice = ({ onDismiss, ...props }: NotificationProps & { onDismiss: () => void }) => {
  const { t } = useTranslation()
  // The empty list makes this one event for each mount, however often the notice draws again.
  useEffect(() => trackEvent('Delta pre-remediation viewed'), [])
  return (
    <Notification
      tone="primary"
      title={t('Shared.deltaPreRemediationBanner.title')}
      text={t('Shared.deltaPreRemediationBanner.text')}
      buttonPropsList={[
        {
          text: t('Shared.deltaPreRemediationBanner.buttonText'),
          emphasis: 'medium',
          onPress: openHelpCentre,
        },
      ]}
      onDismiss={() => {
        // Tracked before the call that takes the notice off the screen.
        trackEvent('Delta pre-remediation dismissed')
        onDismiss()
      }}
      {...props}
    />
  )
}

/** Announces that the exchange will ask for more details. */
export const DeltaPreRemediationBanner = (props: NotificationProps) =>
  useSelector(deltaRegulatoryDisclaimerSelector) && (
    <DismissableBanner>{({ onDismiss }) => <Notice {...props} onDismiss={onDismiss} />}</DismissableBanner>
  )
