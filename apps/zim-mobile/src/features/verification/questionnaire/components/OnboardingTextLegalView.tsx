import { Trans } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { KycScreen } from '@veltra/onboarding/kyc/screen'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'
import { flowNameTranslationKey } from '../../questions/model/translationKeys'
import { TextLink } from './TextLink'

const PARAGRAPHS = ['HEADER', 'BODY', 'FOOTER']

/** Terms to which the user agrees by going on. */
export const OnboardingTextLegalView = ({ kycScreen }: { kycScreen: KycScreen }) => {
  const { handlePress } = useOpenSupportPressHandler()
  const links = [
    () => void openInAppBrowser('terms').catch(recordError),
    () => void handlePress(true).catch(recordError),
  ]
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
