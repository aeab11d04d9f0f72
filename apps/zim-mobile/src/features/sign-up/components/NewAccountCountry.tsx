import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { useNewAccountCountry } from '../hooks/useNewAccountCountry'
import { CountryForm } from './CountryForm'
import { OnboardingTerms } from './OnboardingTerms'

export const NewAccountCountry = () => {
  const { country, check, opensAccount, isCreatingAccount, canContinue, submit } = useNewAccountCountry()
  return (
    <SignUpScreenWrapper
      route="OnboardingCountry"
      primaryButtonText={opensAccount ? 'ONBOARDING.COUNTRY.NEXT_CREATE' : undefined}
      primaryButtonDisabled={!canContinue}
      isLoading={check.isBusy || isCreatingAccount}
      isBusy={isCreatingAccount}
      onPrimaryButtonPress={submit}
      isPrimaryButtonBinding={opensAccount}
      InfoText={opensAccount && <OnboardingTerms country={country} />}
    >
      <CountryForm country={country} isSignUp check={check} />
    </SignUpScreenWrapper>
  )
}
