import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getNextVerificationDocumentScreen } from './documents/getNextVerificationDocumentScreen'
import { getFlowScreen } from './kyc/getStartKycFlowScreen'
import type { NextScreen } from './routes'
import {
  shouldUseSmartDocumentCaptureSelector,
  verificationDocumentsSelector,
} from './state/documentSelectors'
import { firstVerificationScreenSelector } from './state/flagSelectors'
import {
  flowAroundTier3Selector,
  hasBlockingVerificationRemediationFlowSelector,
} from './state/kycFlowSelectors'
import {
  askT2CompleteForOccupationSelector,
  askT2CompleteForSSNSelector,
  isFullSSNRequiredSelector,
  tier2CompleteSelector,
} from './state/tierSelectors'
import { setTargetVerificationTier } from './state/verificationActions'

/** What the exchange has still to be told before it looks at documents; null when that is all. */
const getMissingAnswer = (state: RootState): NextScreen | null => {
  if (!tier2CompleteSelector(state))
    return { screen: firstVerificationScreenSelector(state), params: undefined }
  if (isFullSSNRequiredSelector(state))
    return { screen: 'OnboardingSSN', params: { requiresOccupation: false } }
  const requiresOccupation = askT2CompleteForOccupationSelector(state)
  if (askT2CompleteForSSNSelector(state)) return { screen: 'OnboardingSSN', params: { requiresOccupation } }
  return requiresOccupation ? { screen: 'OnboardingOccupation', params: undefined } : null
}

const getMissingDocument = (state: RootState) => {
  const documents = verificationDocumentsSelector(state)
  return (
    documents &&
    getNextVerificationDocumentScreen(
      documents,
      shouldUseSmartDocumentCaptureSelector(state),
      hasBlockingVerificationRemediationFlowSelector(state),
    )
  )
}

/** Leads through all that the exchange demands to verify somebody: from what they tell to their documents. */
export const useVerificationRequirementsNavigation = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { navigate } = useNavigation()

  const startVerificationRequirementsNavigation = () => {
    const state = getState()
    const answer = getMissingAnswer(state)
    if (answer) return navigate(Routes.Onboarding, answer)
    const flow = flowAroundTier3Selector(state)
    if (flow) {
      dispatch(setTargetVerificationTier('t3'))
      return navigate(Routes.Onboarding, getFlowScreen(flow))
    }
    const document = getMissingDocument(state)
    if (document) navigate(Routes.Onboarding, document)
  }
  return { startVerificationRequirementsNavigation }
}
