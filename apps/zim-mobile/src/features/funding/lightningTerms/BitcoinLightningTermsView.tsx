import { Trans, useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { recordError } from '@veltra/app-shared/recordError'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { useOpenSupportPressHandler } from '@veltra/support/useOpenSupportPressHandler'

const TEXTS = 'Funding.bitcoinLightning.terms'
const LINK = { type: 'heading5', tone: 'brand', accessibilityRole: 'link', 'aria-level': undefined } as const

const openTerms = () => void openInAppBrowser('terms').catch(recordError)

interface BitcoinLightningTermsViewProps {
  onBack: () => void
  onAcceptTermsPress: () => void
}

export const BitcoinLightningTermsView = ({ onBack, onAcceptTermsPress }: BitcoinLightningTermsViewProps) => {
  const { t } = useTranslation()
  const { handlePress } = useOpenSupportPressHandler()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onBack={onBack} />}
      footer={
        <Button spacingHorizontal={5} text={t(`${TEXTS}.agree`)} onPress={onAcceptTermsPress} isBinding />
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Illustration name="warning" />
        <Text type="heading4" textAlign="center">
          {t(`${TEXTS}.title`)}
        </Text>
        <Text type="body1">
          <Trans
            i18nKey={`${TEXTS}.text`}
            components={[
              <Text key="text" type="body1" />,
              <Text key="terms" {...LINK} onPress={openTerms} />,
              <Text key="support" {...LINK} onPress={() => void handlePress()} />,
            ]}
          />
        </Text>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Foundation.spacing[5], paddingHorizontal: Foundation.spacing[6] },
})
