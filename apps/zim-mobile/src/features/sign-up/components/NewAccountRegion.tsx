import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { setRegion } from '@veltra/onboarding/state/accountActions'
import { useChosenRegion } from '../hooks/useChosenRegion'
import { useCreateAccount } from '../hooks/useCreateAccount'
import { OnboardingTerms } from './OnboardingTerms'
import { RegionForm } from './RegionForm'

/** The region of a new account, for countries in which the exchange may not serve all. */
export const NewAccountRegion = () => {
  const dispatch = useDispatch()
  const choice = useChosenRegion()
  const { createAccount, isCreatingAccount } = useCreateAccount()

  const submit = () => {
    if (!choice.regionId) return
    choice.submitTelemetrics()
    dispatch(setRegion(choice.regionId))
    choice.check.dropVoidReward()
    createAccount()
    trackEvent('Onboarding - US state: Create account')
  }
  return (
    <SignUpScreenWrapper
      route="OnboardingRegion"
      intlParams={{ countryCode: choice.country, context: choice.country }}
      primaryButtonText="ONBOARDING.COUNTRY.NEXT_CREATE"
      primaryButtonDisabled={!choice.canContinue || isCreatingAccount}
      isLoading={choice.check.isBusy || isCreatingAccount || !choice.regions}
      isBusy={isCreatingAccount}
      onPrimaryButtonPress={submit}
      isPrimaryButtonBinding
      InfoText={<OnboardingTerms {...choice.terms} />}
    >
      <RegionForm {...choice} isSignUp />
    </SignUpScreenWrapper>
  )
}
