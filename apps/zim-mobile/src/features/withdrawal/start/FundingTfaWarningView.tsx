import { useTranslation } from 'react-i18next'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface FundingTfaWarningViewProps {
  onUnderstandPress: () => void
  /** Where nothing lies below, in place of the way back. */
  onClose?: () => void
  onBack?: () => void
  onLearnMore: () => void
}

const KEY = 'Funding.tfaWarning.funding'

export const FundingTfaWarningView = ({
  onUnderstandPress,
  onClose,
  onBack,
  onLearnMore,
}: FundingTfaWarningViewProps) => {
  const { t } = useTranslation()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onBack={onBack} onClose={onClose} />}
      footer={
        <Button
          spacingHorizontal={5}
          size="lg"
          text={t('Funding.iUnderstand')}
          onPress={onUnderstandPress}
          isBinding
        />
      }
    >
      <Screen.ScrollView>
        <Layout gap={5} spacingHorizontal={5} spacingBottom={5}>
          <Illustration name="staticTfa" />
          <Text type="heading4" textAlign="center" accessibilityRole="header">
            {t(`${KEY}.title`)}
          </Text>
          <Text tone="neutral" textAlign="center">
            {t(`${KEY}.description_01`)}
          </Text>
          <Text tone="neutral" textAlign="center">
            {t(`${KEY}.description_02`)}
          </Text>
          <Button emphasis="none" text={t(`${KEY}.learnMoreLink`)} onPress={onLearnMore} />
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
