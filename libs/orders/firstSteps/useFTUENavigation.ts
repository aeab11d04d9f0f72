import { useSelector, useStore } from 'react-redux'
import {
  nativeOnboardingEnabledSelector,
  signUpUrlParamsSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import type { RootState } from '@veltra/framework/state'
import { isPlaidAvailableInUserCountrySelector } from '@veltra/funding/linkedAccounts'
import { isPlaidSupportedInUserCountrySelector } from '@veltra/funding/plaidEU/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { legalFlowSelector, nextRemediationFlowSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { isFullSSNRequiredSelector } from '@veltra/onboarding/state/tierSelectors'
import { useStartKycFlowNavigation } from '@veltra/onboarding/useStartKycFlowNavigation'
import { useVerifyButton } from '@veltra/onboarding/useVerifyButton'
import {
  isExpressTierPendingAndEnabledSelector,
  verificationStatusSelector,
} from '@veltra/onboarding/verification'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { useOpenCreateTrade } from '../hooks/useOpenCreateTrade'
import { ftueStepSelector, isHeldByVerification, type FtueStep } from './ftue'

/** The way into sign-up, which some builds leave to the site. */
const useSignUp = () => {
  const { navigate } = useNavigation()
  const { getState } = useStore<RootState>()
  return (screen: 'OnboardingEmail' | 'OnboardingVerifyEmail') => {
    const state = getState()
    if (nativeOnboardingEnabledSelector(state)) navigate(Routes.OnboardingSignUp, { screen })
    else openInAppBrowser('signUp', signUpUrlParamsSelector(state)).catch(recordError)
  }
}

/** The first deposit, or what it waits for. */
const useFirstDeposit = () => {
  const { navigate } = useNavigation()
  const { getState } = useStore<RootState>()
  return () => {
    const state = getState()
    if (isFullSSNRequiredSelector(state)) navigate('ExpressVerificationFailed')
    else if (isExpressTierPendingAndEnabledSelector(state))
      navigate(Routes.Onboarding, { screen: 'OnboardingExpressVerifying' })
    else if (isHeldByVerification(state, 'pending') || isHeldByVerification(state, 'failed'))
      navigate(Routes.AccountVerifyingPanel)
    else if (verificationStatusSelector(state) === 'verified')
      navigate(Routes.Funding, { screen: Routes.FundNewVerifiedAccount })
    else if (isPlaidAvailableInUserCountrySelector(state)) navigate(Routes.PlaidFundYourAccount)
    else if (isPlaidSupportedInUserCountrySelector(state)) navigate(Routes.PlaidAdditionalVerificationPanel)
    else navigate(Routes.Funding, { type: 'deposit' })
  }
}

/** Gives what leads to the user's next step. */
export const useFTUENavigation = () => {
  const signUp = useSignUp()
  const fund = useFirstDeposit()
  const { onVerifyPress } = useVerifyButton()
  const { onOpenCreateTrade } = useOpenCreateTrade()
  const { navigateToKycFlow } = useStartKycFlowNavigation({
    legalFlow: useSelector(legalFlowSelector),
    kycFlow: useSelector(nextRemediationFlowSelector),
  })
  const step = useSelectorWhenFocused(ftueStepSelector)

  const actions: Record<FtueStep, () => void> = {
    createAccount: () => signUp('OnboardingEmail'),
    activateAccount: () => signUp('OnboardingVerifyEmail'),
    verifyAccount: onVerifyPress,
    resumeVerification: onVerifyPress,
    onboardingIdentityRemediation: navigateToKycFlow,
    onboardingDocumentsRemediation: navigateToKycFlow,
    onboardingQuestionnaire: navigateToKycFlow,
    verificationPending: fund,
    verificationFailed: fund,
    fundAccount: fund,
    makeTrade: onOpenCreateTrade,
  }
  return () => step && actions[step]()
}
