import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getNextDocumentScreen } from './documents/getNextDocumentScreen'
import { getFlowScreen } from './kyc/getStartKycFlowScreen'
import type { NextScreen } from './routes'
import { firstVerificationScreenSelector } from './state/flagSelectors'
import { flowAroundTier3Selector } from './state/kycFlowSelectors'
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

/** Leads through all that the exchange demands to verify somebody: from what they tell to their documents. */
export const useVerificationRequirementsNavigation = () => {
  const { navigate } = useNavigation()
  const { dispatch, getState } = useStore<RootState>()

  const getNext = (): NextScreen | null => {
    const state = getState()
    const answer = getMissingAnswer(state)
    if (answer) return answer
    const flow = flowAroundTier3Selector(state)
    if (!flow) return getNextDocumentScreen(state) ?? null
    dispatch(setTargetVerificationTier('t3'))
    return getFlowScreen(flow)
  }
  /** Gives whether anything is missing. */
  const startVerificationRequirementsNavigation = () => {
    const next = getNext()
    if (next) navigate(Routes.Onboarding, next)
    return !!next
  }
  return { startVerificationRequirementsNavigation }
}
