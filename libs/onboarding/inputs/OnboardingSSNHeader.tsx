/*
 * Stacks a heading, an explanation and a plain button at the start edge. The texts come from the
 * translations, and what the button opens is up to the caller, who passes it in as
 * onLearnMorePress.
 */
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** Says why a questionnaire asks for the social security number. */
export const OnboardingSSNHeader = ({ onLearnMorePress }: { onLearnMorePress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Layout gap={3}>
      <Text type="heading3">{t('ONBOARDING.SSN.HEADER')}</Text>
      <Text type="body1" tone="neutral">
        {t('ONBOARDING.SSN.SUB_HEADER')}
      </Text>
      <Button
        alignSelf="start"
        emphasis="none"
        size="md"
        text={t('ONBOARDING.SSN.LEARN_MORE')}
        onPress={onLearnMorePress}
      />
    </Layout>
  )
}
