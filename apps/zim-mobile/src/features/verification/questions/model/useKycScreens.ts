import { useSelector } from 'react-redux'
import { createSelector } from 'reselect'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import type { KycFlow } from '@veltra/onboarding/kyc/flow'
import type { KycScreen } from '@veltra/onboarding/kyc/screen'
import {
  isFlowSubmissionLastAttemptSelector,
  onboardingFlowAnswersSelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { flowToScreens } from './flowToScreens'

/** Every open page of a questionnaire asks for them at each keystroke. */
const kycScreensSelector = createCachedSelector(
  (flow: KycFlow) => flow,
  flow =>
    createSelector(
      [
        (state: RootState) => onboardingFlowAnswersSelector(state)?.[flow.name],
        (state: RootState) => isFlowSubmissionLastAttemptSelector(state, { flowName: flow.name }),
      ],
      (answers, isLastAttempt) => flowToScreens(flow, answers, isLastAttempt),
    ),
)

const NONE: readonly KycScreen[] = []

/** The pages of a questionnaire with the answers of now. */
export const useKycScreens = (flow: KycFlow | null) =>
  useSelector((state: RootState) => (flow ? kycScreensSelector(state, flow) : NONE))
