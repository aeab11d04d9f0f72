import { createSelector } from 'reselect'
import { TierBucket } from '@veltra/api/enumerations'
import {
  expressVerificationEnabledSelector,
  nativeOnboardingEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState, Selector } from '@veltra/framework/state'
import {
  accountProfileFirstLastNameSelector,
  accountProfileLoadedSelector,
  accountSettingsLoadedSelector,
  hasAccountFailedSelector,
} from '@veltra/user-account/identity'
import {
  hasIncompleteVerifySelector,
  hasSettingsLockSelector,
  tierBucketSelector,
} from '@veltra/user-account/selectors'
import { getDocumentStatus } from './documents/documentStatus'
import { getMissingDocuments } from './documents/getMissingDocuments'
import {
  groupDocumentsForVerification,
  hasInvalidOrFailedDocuments,
  type Documents,
} from './documents/review'
import {
  documentsLoadedSelector,
  haveDocumentsFailedSelector,
  documentVerificationStatusSelector,
  verificationDocumentsSelector,
} from './state/documentSelectors'
import { hasRemediationFlowSelector } from './state/kycFlowSelectors'
import {
  isExpressSelector,
  isExpressVerificationPendingKYCSelector,
  isFullyVerifiedSelector,
} from './state/tierSelectors'

/** How the verification of the account stands. */
export type VerificationStatus =
  'notLoaded' | 'verified' | 'notStarted' | 'pending' | 'failed' | 'actionRequired'

/** Nobody loads them while the settings are locked, and who is verified needn't wait for them once their load has failed. */
const isWaitingForDocuments = (state: RootState) =>
  !documentsLoadedSelector(state) &&
  !hasSettingsLockSelector(state) &&
  !(isFullyVerifiedSelector(state) && haveDocumentsFailedSelector(state))

/** What tells how far the user is verified is still being loaded. */
export const isVerificationStatusNotLoadedSelector: Selector<boolean> = state =>
  !accountProfileLoadedSelector(state) ||
  !accountSettingsLoadedSelector(state) ||
  isWaitingForDocuments(state)

/** Who waits for it would wait for ever once a load has failed. */
export const isVerificationStatusLoadingSelector: Selector<boolean> = state =>
  isVerificationStatusNotLoadedSelector(state) &&
  !hasAccountFailedSelector(state) &&
  !haveDocumentsFailedSelector(state)

export const isVerificationNotStartedSelector: Selector<boolean> = state =>
  documentVerificationStatusSelector(state) === 'NOT_STARTED' && !accountProfileFirstLastNameSelector(state)

/** Every document that was asked for is being looked at. */
export const isVerificationPending = (documents: Documents) => {
  const underReview = groupDocumentsForVerification(documents)
  return (
    underReview.length > 0 && underReview.every(({ status }) => getDocumentStatus(status) === 'VERIFYING')
  )
}

/** Memoized, as the status is read beside fast feeds. */
const reviewSelector = createSelector([verificationDocumentsSelector], documents => ({
  isPending: isVerificationPending(documents),
  hasFailed: hasInvalidOrFailedDocuments(documents),
  isComplete: !!documents && getMissingDocuments(documents).length === 0,
}))

/** There is something to hand in again. */
export const isVerificationFailedSelector: Selector<boolean> = state =>
  reviewSelector(state).hasFailed || (hasIncompleteVerifySelector(state) && !reviewSelector(state).isComplete)

export const isActionRequiredSelector: Selector<boolean> = state =>
  !reviewSelector(state).isComplete || hasRemediationFlowSelector(state)

// The quick verification counts only where the app offers it

export const isExpressTierVerifiedAndEnabledSelector: Selector<boolean> = state =>
  expressVerificationEnabledSelector(state) && isExpressSelector(state)
export const isExpressTierPendingAndEnabledSelector: Selector<boolean> = state =>
  expressVerificationEnabledSelector(state) && isExpressVerificationPendingKYCSelector(state)
export const isExpressFailedAndEnabledSelector: Selector<boolean> = state =>
  expressVerificationEnabledSelector(state) && tierBucketSelector(state) === TierBucket.ExpressFailed

/** The first that holds. */
const STATUSES: readonly (readonly [VerificationStatus, (state: RootState) => boolean])[] = [
  ['notLoaded', isVerificationStatusNotLoadedSelector],
  ['verified', isFullyVerifiedSelector],
  ['pending', isExpressTierPendingAndEnabledSelector],
  ['notStarted', isVerificationNotStartedSelector],
  ['pending', state => reviewSelector(state).isPending],
  ['failed', isVerificationFailedSelector],
  ['actionRequired', isActionRequiredSelector],
]

/** Who has done all that was asked for waits for the exchange, which may take days. */
export const verificationStatusSelector: Selector<VerificationStatus> = state =>
  STATUSES.find(([, holds]) => holds(state))?.[0] ?? 'pending'

const BEFORE_MARGIN: readonly unknown[] = ['pending', 'notStarted', 'failed', 'actionRequired']

/** Whether margin has to wait until the user is verified. */
export const showMarginVerificationBannerSelector: Selector<boolean> = state =>
  isAuthenticatedSelector(state) &&
  nativeOnboardingEnabledSelector(state) &&
  BEFORE_MARGIN.includes(verificationStatusSelector(state))
