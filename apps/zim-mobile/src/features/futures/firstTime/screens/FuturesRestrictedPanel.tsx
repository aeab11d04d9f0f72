import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { PromptPanel } from '../components/PromptPanel'

const learnMore = async () => {
  const isOpened = await openSupportService.openFullUrl(config.VELTRA_FUTURES_RESTRICTED_URL ?? '')
  if (isOpened) trackEvent('Futures Restricted banner - learn more')
}

/** Tells that futures aren't offered to the user. */
export const FuturesRestrictedPanel = () => {
  const { t } = useTranslation()
  useUnmount(() => trackEvent('Futures Restricted banner - closed'))
  return (
    <PromptPanel
      title={t('futuresGetStarted.restrictedPanelTitle')}
      description={t('futuresGetStarted.restrictedPanelDescription')}
      button={{
        text: t('futuresGetStarted.restrictedPanelLearnMore'),
        emphasis: 'low',
        onPress: () => void learnMore(),
      }}
    />
  )
}
