import { config } from '@veltra/app-shared/config'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { useBack } from '@veltra/navigation/useBack'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { WhatIsPlaidView } from './WhatIsPlaidView'

const track = (action: string) => trackEvent(`Plaid: Information screen ${action}`)

/** Says who Plaid is, whom the user has perhaps never heard of. */
export const WhatIsPlaid = () => {
  const goBack = useBack()
  const { handlePress: openSupport } = useOpenSupportPressHandler()
  useEffectOnce(() => track('open'))

  const trackThen = (action: string, go: () => void | Promise<unknown>) => () => {
    track(action)
    void Promise.resolve(go()).catch(recordError)
  }
  return (
    <WhatIsPlaidView
      onClose={trackThen('close', goBack)}
      onContactSupportPress={trackThen('contact support press', () => openSupport())}
      onLearnMorePress={trackThen('learn more press', () =>
        openSupportService.openArticle(config.VELTRA_SUPPORT_PLAID_ARTICLE_ID ?? ''),
      )}
      onPlaidLinkPress={trackThen('plaid link press', () => openInAppBrowser('plaid'))}
    />
  )
}
