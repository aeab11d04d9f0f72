import type { NextScreen } from '../routes'
import type { KycFlow } from './flow'
import { isContactSupportRequired, isUKFinPromCategoryOnboardingFlow } from './flowKinds'

export interface PendingFlows {
  /** Terms come before any questions. */
  legalFlow?: KycFlow | null
  kycFlow?: KycFlow | null
  /** Begins with the screen that says what the questions are for. */
  displayContextScreen?: boolean
}

/** The first page of the questions. */
export const getFlowScreen = ({ name, hash }: KycFlow): NextScreen => ({
  screen: 'OnboardingKycFlow',
  params: { flowName: name, flowHash: hash, screenIndex: 0, editAnswerMode: false },
})

/** Where the user agrees or answers; null when nothing is pending. */
export const getStartKycFlowScreen = ({
  legalFlow,
  kycFlow,
  displayContextScreen = false,
}: PendingFlows): NextScreen | null => {
  if (legalFlow) {
    const { name: flowName, hash: flowHash } = legalFlow
    return { screen: 'OnboardingLegalAgreements', params: { flowName, flowHash } }
  }
  if (!kycFlow) return null
  const { name: flowName, title, userAction } = kycFlow
  if (isContactSupportRequired(userAction)) return { screen: 'OnboardingContactCE', params: { flowName } }
  if (!displayContextScreen) return getFlowScreen(kycFlow)
  return isUKFinPromCategoryOnboardingFlow(flowName, title)
    ? { screen: 'OnboardingRiskWarning', params: { flowName } }
    : { screen: 'OnboardingKycStartQuestionnaire', params: { flowName } }
}
