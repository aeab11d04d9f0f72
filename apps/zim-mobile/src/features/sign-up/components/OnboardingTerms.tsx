import { useTranslation } from 'react-i18next'
import { Checkbox } from '@veltra/design/checkbox'
import { Layout } from '@veltra/design/layout'
import { DefaultOnboardingTerms } from '@veltra/onboarding/signUp/DefaultOnboardingTerms'

interface OnboardingTermsProps {
  country?: string
  isCheckboxVisible?: boolean
  isCheckboxSelected?: boolean
  onCheckBoxPress?: () => void
}

/** What the user agrees to, in some countries by a tick. */
export const OnboardingTerms = ({
  country,
  isCheckboxVisible = false,
  isCheckboxSelected,
  onCheckBoxPress,
}: OnboardingTermsProps) => {
  const { t } = useTranslation()
  if (!isCheckboxVisible) return <DefaultOnboardingTerms countryCode={country} textAlign="center" />
  return (
    <Layout horizontal align="center" gap={4}>
      <Checkbox
        size="lg"
        accessibilityLabel={t('ONBOARDING.ACCEPT_TERMS')}
        selected={isCheckboxSelected}
        onPress={onCheckBoxPress}
      />
      <Layout shrink>
        <DefaultOnboardingTerms countryCode={country} />
      </Layout>
    </Layout>
  )
}
