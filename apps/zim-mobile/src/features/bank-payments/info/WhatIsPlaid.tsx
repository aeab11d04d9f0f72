import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { WhatIsPlaidView } from './WhatIsPlaidView'

/** Says who Plaid is, whom the user has perhaps never heard of. */
export const WhatIsPlaid = () => {
  const { goBack } = useNavigation()
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  useEffectOnce(() => trackEvent('Plaid: Information screen open'))

  const trackThen = (event: string, go: () => void | Promise<unknown>) => () => {
    trackEvent(event)
    void Promise.resolve(go()).catch(recordError)
  }
  return (
    <WhatIsPlaidView
      onClose={trackThen('Plaid: Information screen close', goBack)}
      onContactSupportPress={trackThen('Plaid: Information screen contact support press', () =>
        openSupport(),
      )}
      onLearnMorePress={trackThen('Plaid: Information screen learn more press', () =>
        openSupportService.openArticle(config.VELTRA_SUPPORT_PLAID_ARTICLE_ID ?? ''),
      )}
      onPlaidLinkPress={trackThen('Plaid: Information screen plaid link press', () =>
        openInAppBrowser('plaid'),
      )}
    />
  )
}
