import { createSelector } from 'reselect'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { ParameterizedSelector, RootState, Selector } from '@veltra/framework/state'
import { hasSettingsLockSelector } from '@veltra/user-account/selectors'
import type { SchemaNodes } from '../kyc/fieldTypes'
import type { KycFlow, KycSubmissionCategory, KycSubmitResult } from '../kyc/flow'
import {
  isDocumentsFlow,
  isLegalFlow,
  isPendingFlow,
  isProcessingFlow,
  isUKFinPromFlow,
  isVerificationFlow,
  shouldIgnoreFlowOnOpen,
} from '../kyc/flowKinds'
import { getFlowCategories } from '../kyc/getFlowCategories'
import { kycFlowEnabledSelector } from './flagSelectors'
import './onboarding'

const kycFlowSelector = ({ onboarding }: RootState) => onboarding.kycFlow

// Loading

export const getKycFlowsActionStatusSelector = (state: RootState) =>
  kycFlowSelector(state).getKycFlowsActionStatus
export const kycFlowLoadedSelector = (state: RootState) => kycFlowSelector(state).flowsLoaded
/** Whether what depends on flows may show: they are known, won't come, or couldn't be loaded so far. */
export const kycFlowReadySelector: Selector<boolean> = state =>
  kycFlowLoadedSelector(state) ||
  kycFlowSelector(state).hasFailed ||
  !isAuthenticatedSelector(state) ||
  !kycFlowEnabledSelector(state)

// Which flow comes next. Where there is none, these give null.

type Test = (flow: KycFlow, state: RootState) => boolean

const findFlow =
  (...tests: readonly Test[]): Selector<KycFlow | null> =>
  state =>
    kycFlowSelector(state).flows?.find(flow => tests.every(test => test(flow, state))) ?? null

const isRemediation: Test = ({ type }) => type === 'remediation'
/** The user can do something about it now. */
const isOutstanding: Test = ({ status }) => !isProcessingFlow(status) && !isPendingFlow(status)
const isNotDismissed: Test = ({ id }, state) => !kycFlowSelector(state).dismissedFlowIds.includes(id)
const isBlocking: Test = ({ blocking }) => blocking
const isAskedAfter =
  (tier: number) =>
  ({ name, title }: KycFlow) =>
    [name, title].includes(`post_t${tier}`)

export const firstFlowSelector = findFlow()
export const firstRemediationFlowSelector = findFlow(isRemediation)
export const legalFlowSelector = findFlow(isLegalFlow)
/** What British rules on advertising demand before the next trade. */
export const ukFinPromFlowSelector = findFlow(({ name, title }) => isUKFinPromFlow(name, title))
export const nonDismissedLegalFlowSelector = findFlow(isLegalFlow, isNotDismissed)
/** Opens by itself when the user signs in. What they can't answer now holds up nothing that they can. */
export const nonDismissedRemediationFlowSelector = findFlow(
  isRemediation,
  isNotDismissed,
  (flow, state) => !shouldIgnoreFlowOnOpen(hasSettingsLockSelector(state), flow),
)
/** Opens over whatever the user is doing. */
export const highPriorityRemediationFlowSelector = findFlow(isRemediation, isOutstanding, isBlocking)

const isOnboarding: Test = flow => flow.type === 'onboarding' && !isLegalFlow(flow)

type Tier = { tier: number }

/** What is asked once the tier is reached. */
export const flowAfterTierSelector: ParameterizedSelector<Tier, KycFlow | null> = (state, { tier }) =>
  findFlow(isOnboarding, isOutstanding, isAskedAfter(tier))(state)
/** What else has to be answered to reach the tier. */
export const flowBeforeTierSelector: ParameterizedSelector<Tier, KycFlow | null> = (state, { tier }) =>
  findFlow(isOnboarding, isOutstanding, flow => !isAskedAfter(tier)(flow))(state)

/** What has to be answered on the way from the second tier to the third. */
export const flowAroundTier3Selector: Selector<KycFlow | null> = state =>
  kycFlowEnabledSelector(state)
    ? (flowAfterTierSelector(state, { tier: 2 }) ?? flowBeforeTierSelector(state, { tier: 3 }))
    : null

const findRemediation = (...tests: readonly Test[]) => findFlow(isRemediation, isOutstanding, ...tests)
const hasFlow =
  (...tests: readonly Test[]): Selector<boolean> =>
  state =>
    findRemediation(...tests)(state) !== null

const isAboutIdentity: Test = ({ title }) => isVerificationFlow(title)
const isAboutDocuments: Test = ({ title }) => isDocumentsFlow(title)

export const hasRemediationFlowSelector = hasFlow()
export const hasIdentificationRemediationFlowSelector = hasFlow(isAboutIdentity)
export const hasDocumentsRemediationFlowSelector = hasFlow(isAboutDocuments)
export const hasBlockingVerificationRemediationFlowSelector = hasFlow(
  isBlocking,
  (flow, state) => isAboutIdentity(flow, state) || isAboutDocuments(flow, state),
)
/** Of several the one that the next step of the user names. */
export const nextRemediationFlowSelector: Selector<KycFlow | null> = state =>
  findRemediation(isAboutDocuments)(state) ??
  findRemediation(isAboutIdentity)(state) ??
  findRemediation()(state)

// One flow

export const kycFlowWithNameSelector: ParameterizedSelector<{ flowName: string }, KycFlow | null> = (
  state,
  { flowName },
) => findFlow(({ name }) => name === flowName)(state)

export const isFlowAcknowledgedSelector: ParameterizedSelector<{ flowId?: string }, boolean> = (
  state,
  { flowId },
) => !!flowId && kycFlowSelector(state).acknowledgedFlowIds.includes(flowId)

// Its answers, and what the exchange said to them

/** By the name of the flow. */
export const onboardingFlowAnswersSelector = (state: RootState) => kycFlowSelector(state).flowAnswers

export const isFlowSubmissionLastAttemptSelector: ParameterizedSelector<{ flowName: string }, boolean> = (
  state,
  params,
) => kycFlowWithNameSelector(state, params)?.isLastAttempt ?? false

type Version = { flowHash: string }

const NOT_SENT: KycSubmitResult = Object.freeze({
  flowId: '',
  flowType: '',
  flowTitle: '',
  flowHash: '',
  result: 'NOT_SET',
})

export const submitKycResultForFlowSelector: ParameterizedSelector<Version, KycSubmitResult> = (
  state,
  { flowHash },
) => kycFlowSelector(state).submitResults[flowHash] ?? NOT_SENT

const getKnownFlow = (state: RootState, { flowHash }: Version) => kycFlowSelector(state).knownFlows[flowHash]

/** None after the last attempt; absent as long as the exchange sets no limit. */
export const flowSubmissionRemainingAttemptSelector: ParameterizedSelector<Version, number | undefined> = (
  state,
  version,
) => (getKnownFlow(state, version)?.isLastAttempt ? 0 : undefined)

/** The questions of a knowledge test that was sent, and which of them went wrong. None when the exchange hasn't told. */
export const kycSubmissionCategoriesSelector = createCachedSelector(
  ({ flowHash }: Version) => flowHash,
  version =>
    createSelector(
      [
        (state: RootState) => getKnownFlow(state, version),
        (state: RootState) => submitKycResultForFlowSelector(state, version).apiErrors,
      ],
      (flow, errors = []): readonly KycSubmissionCategory[] => {
        const { properties } = (flow?.next?.data_schema ?? {}) as { properties?: SchemaNodes }
        if (errors.length === 0) return []
        const wrong = errors.flatMap(({ field }) => field?.split('.') ?? [])
        return getFlowCategories(properties).map(({ text, key = text }) => ({
          text,
          isCorrectAnswer: !wrong.includes(key) && !wrong.includes(text),
        }))
      },
    ),
)
