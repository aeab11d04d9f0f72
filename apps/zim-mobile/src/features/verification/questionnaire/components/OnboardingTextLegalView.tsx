import { Trans } from 'react-i18next'
import { useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import type { KycScreen } from '@veltra/onboarding/kyc/screen'
import { openZendesk } from '@veltra/support/chat/actions'
import { zendeskJWTErrorSelector } from '@veltra/support/chat/selectors'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { openSupportService } from '@veltra/support/openSupportService'
import { isChatAvailableSelector } from '@veltra/support/useOpenSupportPressHandler'
import { flowNameTranslationKey } from '../../questions/model/translationKeys'
import { TextLink } from './TextLink'

const PARAGRAPHS = ['HEADER', 'BODY', 'FOOTER']

/** Terms to which the user agrees by going on. */
export const OnboardingTextLegalView = ({ kycScreen }: { kycScreen: KycScreen }) => {
  const { dispatch, getState } = useStore<RootState>()
  const askSupport = () => {
    const state = getState()
    if (isChatAvailableSelector(state) && !zendeskJWTErrorSelector(state)) dispatch(openZendesk())
    else void openSupportService.openForm().catch(recordError)
  }
  const links = [() => void openInAppBrowser('terms').catch(recordError), askSupport]
  return (
    <Layout gap={5}>
      {PARAGRAPHS.map(paragraph => (
        <Text key={paragraph} type="body1" tone="neutral">
          <Trans
            i18nKey={flowNameTranslationKey(kycScreen.flowName, paragraph)}
            components={links.map((onPress, index) => (
              <TextLink key={index} onPress={onPress} />
            ))}
          />
        </Text>
      ))}
    </Layout>
  )
}
