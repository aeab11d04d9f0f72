import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { isAuthenticatedSelector, isLoggingOutSelector } from '@veltra/authentication/auth'
import type { RootState, Selector } from '@veltra/framework/state'
import { hasDepositMethodsSelector } from '@veltra/funding/deposits/selectors'
import { isDepositButtonDisabledSelector } from '@veltra/funding/start/isDepositButtonDisabledSelector'
import { accountCreatedDateSelector } from '@veltra/onboarding/state/accountSelectors'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'
import {
  hasDocumentsRemediationFlowSelector,
  hasIdentificationRemediationFlowSelector,
  hasRemediationFlowSelector,
  kycFlowReadySelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { isZimTierSelector, tier2CompleteSelector } from '@veltra/onboarding/state/tierSelectors'
import { shouldShowUKFinPromKycBannerSelector } from '@veltra/onboarding/ukFinProm/tradingState'
import {
  isExpressFailedAndEnabledSelector,
  isExpressTierVerifiedAndEnabledSelector,
  verificationStatusSelector,
} from '@veltra/onboarding/verification'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { hasDepositUnderWaySelector, hasLedgersEntriesSelector } from '@veltra/portfolio/ledger/selectors'
import { accountProfileLoadedSelector } from '@veltra/user-account/identity'
import { accountTier4OpenSelector, isCorporateAccountSelector } from '@veltra/user-account/selectors'
import { rawTradesHistorySelector } from '../trades/selectors'
import { userHasNotTradedSelector } from './milestones'

/** What the app suggests next to who hasn't got started. */
export type FtueStep =
  | 'createAccount'
  | 'activateAccount'
  | 'verifyAccount'
  | 'verificationPending'
  | 'verificationFailed'
  | 'onboardingDocumentsRemediation'
  | 'onboardingIdentityRemediation'
  | 'onboardingQuestionnaire'
  | 'fundAccount'
  | 'makeTrade'
  | 'resumeVerification'

export const isUserHasNotTradedLoadingSelector: Selector<boolean> = state =>
  isAuthenticatedSelector(state) && !(spotOpenOrdersSelector(state) && rawTradesHistorySelector(state))

/** What the user needs next isn't settled yet. */
export const isFtueStepCalculatingSelector: Selector<boolean> = state =>
  isLoggingOutSelector(state) ||
  isUserHasNotTradedLoadingSelector(state) ||
  !kycFlowReadySelector(state) ||
  (isAuthenticatedSelector(state) &&
    (!accountProfileLoadedSelector(state) ||
      hasLedgersEntriesSelector(state) === null ||
      hasNoBalancesSelector(state) === null))

export const isCreateAccountStepSelector: Selector<boolean> = state =>
  !isAuthenticatedSelector(state) && !accountCreatedDateSelector(state)
export const isActivateAccountStepSelector: Selector<boolean> = state =>
  !isAuthenticatedSelector(state) && !!accountCreatedDateSelector(state)

/** Whether this status keeps the user from trading. Who was verified quickly can trade, however their documents stand. */
export const isHeldByVerification = (state: RootState, status: 'pending' | 'failed') =>
  verificationStatusSelector(state) === status && !isExpressTierVerifiedAndEnabledSelector(state)

export const isVerificationPendingStepSelector: Selector<boolean> = state =>
  isHeldByVerification(state, 'pending')

/** The quick verification has failed, and no document has been handed in since. */
const hasExpressFailed = (state: RootState) =>
  isExpressFailedAndEnabledSelector(state) &&
  verificationDocumentsSelector(state)?.documents_uploaded.length === 0
export const isVerificationFailedStepSelector: Selector<boolean> = state =>
  hasExpressFailed(state) || isHeldByVerification(state, 'failed')

/** Money that has just arrived isn't among the entries of the ledger yet. */
export const isFundAccountStepSelector: Selector<boolean> = state =>
  !isFtueStepCalculatingSelector(state) &&
  !accountTier4OpenSelector(state) &&
  hasDepositMethodsSelector(state) &&
  hasLedgersEntriesSelector(state) === false &&
  hasNoBalancesSelector(state) === true &&
  !hasDepositUnderWaySelector(state) &&
  !isDepositButtonDisabledSelector(state)
export const isMakeTradeStepSelector: Selector<boolean> = state =>
  !hasNoBalancesSelector(state) && userHasNotTradedSelector(state) === true

export const isResumeVerificationStepSelector: Selector<boolean> = state => {
  if (isZimTierSelector(state)) return false
  const status = verificationStatusSelector(state)
  return (
    (status === 'actionRequired' && !isExpressTierVerifiedAndEnabledSelector(state)) ||
    (isCorporateAccountSelector(state) && status !== 'verified')
  )
}

/** The first that holds. */
const STEPS: readonly (readonly [FtueStep | null, (state: RootState) => boolean])[] = [
  [null, isFtueStepCalculatingSelector],
  ['createAccount', isCreateAccountStepSelector],
  ['activateAccount', isActivateAccountStepSelector],
  ['verifyAccount', state => !tier2CompleteSelector(state)],
  ['verificationPending', isVerificationPendingStepSelector],
  ['verificationFailed', isVerificationFailedStepSelector],
  // The banner takes the place of the card.
  [null, shouldShowUKFinPromKycBannerSelector],
  ['onboardingDocumentsRemediation', hasDocumentsRemediationFlowSelector],
  ['onboardingIdentityRemediation', hasIdentificationRemediationFlowSelector],
  ['onboardingQuestionnaire', hasRemediationFlowSelector],
  ['fundAccount', isFundAccountStepSelector],
  ['makeTrade', isMakeTradeStepSelector],
  ['resumeVerification', isResumeVerificationStepSelector],
]

/** Null when there is none, and while it is being worked out. */
export const ftueStepSelector: Selector<FtueStep | null> = state =>
  STEPS.find(([, holds]) => holds(state))?.[0] ?? null
