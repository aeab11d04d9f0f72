import type { RootState } from '@veltra/framework/state'
import { config } from '@veltra/onboarding/configuration'
import { getNextDocumentScreen } from '@veltra/onboarding/documents/getNextDocumentScreen'
import type { KycFlow, KycSubmitResult } from '@veltra/onboarding/kyc/flow'
import * as kinds from '@veltra/onboarding/kyc/flowKinds'
import { getStartKycFlowScreen } from '@veltra/onboarding/kyc/getStartKycFlowScreen'
import type { NextScreen } from '@veltra/onboarding/routes'
import * as flows from '@veltra/onboarding/state/kycFlowSelectors'
import { isT3VerificationTargetedSelector } from '@veltra/onboarding/state/tierSelectors'

interface Outcome {
  readonly flow: KycFlow
  readonly result: KycSubmitResult
  readonly isAccepted: boolean
  readonly state: RootState
  /** What else the exchange wants to know by now. */
  readonly remediation: KycFlow | null
}

const isQEN = ({ flow }: Outcome) => kinds.isQENFlow(flow.name)
const isAskedNext = ({ flow, isAccepted, remediation }: Outcome) =>
  kinds.isQENSsnOccupationFlow(remediation?.name, remediation?.title) &&
  (isAccepted || remediation?.id !== flow.id)

const succeed = (params?: {
  flowName?: string
  verificationStatus?: 'PENDING_VERIFICATION'
}): NextScreen => ({
  screen: 'OnboardingKycSubmitSuccess',
  params,
})

const showRefusal = ({ flow }: Outcome): NextScreen => ({
  screen: 'OnboardingKycSubmitError',
  params: { flowName: flow.name },
})

const showWrongAnswers = ({ flow, result, state }: Outcome): NextScreen => ({
  screen: 'OnboardingKycSubmitCategoryError',
  params: {
    flowName: flow.name,
    kycSubmissionCategories: flows.kycSubmissionCategoriesSelector(state, result),
    remainingAttemptCount: flows.flowSubmissionRemainingAttemptSelector(state, result),
  },
})

/** What follows from the kind of investor that the user is. */
const getKnowledgeTest = ({ flow: { name, title }, state, remediation }: Outcome) =>
  getStartKycFlowScreen({
    kycFlow: kinds.isUKFinPromCategoryOnboardingFlow(name, title)
      ? flows.flowAfterTierSelector(state, { tier: 2 })
      : remediation,
    displayContextScreen: true,
  })

const goOn = (outcome: Outcome): NextScreen => {
  if (!outcome.isAccepted) return showRefusal(outcome)
  if (outcome.result.flowType === 'remediation') return succeed()
  const { state } = outcome
  const document = isT3VerificationTargetedSelector(state) ? getNextDocumentScreen(state) : null
  return document ?? ({ screen: config.homeScreen } as NextScreen)
}

type Rule = readonly [
  isMet: (outcome: Outcome) => boolean,
  getScreen: (outcome: Outcome) => NextScreen | null,
]

/** The first that is met decides, unless it has no screen to offer. */
const RULES: readonly Rule[] = [
  // The questionnaire for Canadian investors. Others share its name.
  [
    ({ flow }) => flow.title === 'post_t2',
    outcome => (outcome.isAccepted ? succeed() : showRefusal(outcome)),
  ],
  [
    outcome => isQEN(outcome) && kinds.isProcessingFlow(outcome.remediation?.status),
    () => ({ screen: 'OnboardingKycSubmitProcessing', params: undefined }),
  ],
  [
    outcome => isQEN(outcome) && kinds.isContactSupportRequired(outcome.remediation?.userAction),
    ({ remediation }) => getStartKycFlowScreen({ kycFlow: remediation }),
  ],
  [
    outcome => isQEN(outcome) && isAskedNext(outcome),
    ({ remediation }) => getStartKycFlowScreen({ kycFlow: remediation }),
  ],
  [
    outcome => isQEN(outcome) && outcome.isAccepted,
    () => succeed({ verificationStatus: 'PENDING_VERIFICATION' }),
  ],
  [
    ({ flow, isAccepted }) => isAccepted && kinds.isUKFinPromCategoryFlow(flow.name, flow.title),
    getKnowledgeTest,
  ],
  [
    ({ flow }) => kinds.isUKFinPromAssessmentFlow(flow.name, flow.title),
    outcome => (outcome.isAccepted ? succeed({ flowName: outcome.flow.name }) : showWrongAnswers(outcome)),
  ],
]

/** Where the answer of the exchange to a questionnaire leads. The flows must have been asked for since. */
export const getNextStep = (state: RootState, flow: KycFlow, result: KycSubmitResult): NextScreen => {
  const outcome: Outcome = {
    flow,
    result,
    isAccepted: result.result === 'SUCCESS',
    state,
    remediation: flows.firstRemediationFlowSelector(state),
  }
  for (const [isMet, getScreen] of RULES) {
    const screen = isMet(outcome) && getScreen(outcome)
    if (screen) return screen
  }
  return goOn(outcome)
}
