import { openDisclaimers, openPrivacy, openTerms } from './legalPages'
import { OnboardingTermsText } from './OnboardingTermsText'

interface DefaultOnboardingTermsProps {
  countryCode?: string
  textAlign?: 'left' | 'center'
}

/** What the user agrees to by opening an account, or by moving to another region. */
export const DefaultOnboardingTerms = ({ countryCode, textAlign }: DefaultOnboardingTermsProps) => {
  const isCanada = countryCode === 'CA'
  const links = [() => openTerms(countryCode), openPrivacy]
  return (
    <OnboardingTermsText
      translationKey={isCanada ? 'ONBOARDING.TERMS_ROW_FULL' : 'ONBOARDING.TERMS_ROW'}
      linkHandlers={isCanada ? [...links, openDisclaimers] : links}
      textAlign={textAlign}
    />
  )
}
