import {
  isUKFinPromAssessmentFlow,
  isUKFinPromAssessmentOnboardingFlow,
  isUKFinPromAssessmentRemediationFlow,
} from '@veltra/onboarding/kyc/flowKinds'

interface Outcome {
  flowName: string
  title?: string
  verificationStatus?: 'COMPLETE' | 'PENDING_VERIFICATION'
  /** A document is still missing. */
  hasNext: boolean
}

const getSubtitle = ({ flowName, title, verificationStatus, hasNext }: Outcome) => {
  if (isUKFinPromAssessmentOnboardingFlow(flowName, title)) return 'UKFINPROM_ONBOARDING'
  if (isUKFinPromAssessmentRemediationFlow(flowName, title)) return 'UKFINPROM_REMEDIATION'
  if (verificationStatus)
    return verificationStatus === 'COMPLETE' ? 'VERIFICATION_COMPLETE' : 'VERIFICATION_PENDING'
  return hasNext ? 'CONTINUE_VERIFICATION' : 'CONTINUE_TRADING'
}

const getButton = ({ flowName, title, hasNext }: Outcome) => {
  if (!hasNext) return 'DONE'
  return isUKFinPromAssessmentOnboardingFlow(flowName, title) ? 'CONTINUE' : 'NEXT'
}

/** The keys of what is said once answers are accepted. */
export const getSuccessTexts = (outcome: Outcome) => ({
  title: `ONBOARDING.KYC_FLOW.${isUKFinPromAssessmentFlow(outcome.flowName, outcome.title) ? 'UKFINPROM_' : ''}SUCCESS_TITLE`,
  subtitle: `ONBOARDING.KYC_FLOW.SUCCESS_SUBTITLE.${getSubtitle(outcome)}`,
  button: `ONBOARDING.KYC_FLOW.${getButton(outcome)}`,
})
