import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getNextVerificationDocumentScreen } from './documents/getNextVerificationDocumentScreen'
import type { NextScreen } from './routes'
import {
  shouldUseSmartDocumentCaptureSelector,
  verificationDocumentsSelector,
} from './state/documentSelectors'
import { firstVerificationScreenSelector } from './state/flagSelectors'
import { flowAroundTier3Selector } from './state/kycFlowSelectors'
import { isFullSSNRequiredSelector, tier2CompleteSelector } from './state/tierSelectors'
import { setTargetVerificationTier } from './state/verificationActions'
import { useOpenKycFlow } from './useStartKycFlowNavigation'
import { isExpressTierPendingAndEnabledSelector } from './verification'

const getNextScreen = (state: RootState): NextScreen | null => {
  const documents = verificationDocumentsSelector(state)
  if (!documents) return { screen: 'OnboardingSelectIdType', params: undefined }
  return getNextVerificationDocumentScreen(documents, shouldUseSmartDocumentCaptureSelector(state))
}

/** Leads to the next step of the verification, wherever the user has left off. */
export const useVerificationNavigation = () => {
  const { dispatch, getState } = useStore<RootState>()
  const openKycFlow = useOpenKycFlow()
  const { navigate } = useNavigation()

  const navigateToTheNextScreen = () => {
    const state = getState()
    // Nobody needs documents as long as what the user has told may be enough.
    if (isExpressTierPendingAndEnabledSelector(state))
      return navigate(Routes.Onboarding, { screen: 'OnboardingExpressVerifying' })
    if (!tier2CompleteSelector(state))
      return navigate(Routes.Onboarding, { screen: firstVerificationScreenSelector(state) })
    if (isFullSSNRequiredSelector(state))
      return navigate(Routes.Onboarding, {
        screen: 'OnboardingSSN',
        params: { requiresOccupation: false },
      })
    const kycFlow = flowAroundTier3Selector(state)
    if (kycFlow) {
      dispatch(setTargetVerificationTier('t3'))
      return openKycFlow({ kycFlow })
    }
    const next = getNextScreen(state)
    if (next) navigate(Routes.Onboarding, next)
    // The exchange has everything, and decides by itself.
    else navigate(Routes.AccountVerifyingPanel)
  }
  return { navigateToTheNextScreen }
}
