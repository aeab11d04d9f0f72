import { TierBucket } from '@veltra/api/enumerations'
import { expressVerificationEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState, Selector } from '@veltra/framework/state'
import {
  accountProfileSelector,
  accountSettingsSelector,
  hasAccountProfileSSNSelector,
} from '@veltra/user-account/identity'
import {
  accountVerifiableTierSelector,
  hasSettingsLockSelector,
  isCorporateAccountSelector,
  tierBucketSelector,
} from '@veltra/user-account/selectors'
import { homeCountrySelector } from './accountSelectors'
import './onboarding'
import { requiresOccupationSelector, requiresSSNSelector } from './tierTableSelectors'

const createTierSelector =
  (...buckets: readonly TierBucket[]): Selector<boolean> =>
  state =>
    buckets.some(bucket => bucket === tierBucketSelector(state))

export const isStarterTierSelector = createTierSelector(TierBucket.Starter)
export const isExpressSelector = createTierSelector(TierBucket.Express)
export const isIncompleteTierSelector = createTierSelector(TierBucket.Incomplete)
export const isIntermediateTierSelector = createTierSelector(TierBucket.Intermediate)
export const isZimTierSelector = createTierSelector(
  TierBucket.Zim,
  TierBucket.ZimPersonal,
  TierBucket.ZimBusiness,
)
const hasExpressFailedSelector = createTierSelector(TierBucket.ExpressFailed)

const UNDECIDED: readonly (TierBucket | undefined)[] = [undefined, TierBucket.Unknown, TierBucket.None]

/** The exchange has still to decide what an account in this tier may do. */
export const isUndecidedTier = (bucket: TierBucket | undefined) => UNDECIDED.includes(bucket)
const isUndecidedSelector: Selector<boolean> = state => isUndecidedTier(tierBucketSelector(state))

/** Nothing is left to prove, unless the user wants more. */
export const isFullyVerifiedSelector: Selector<boolean> = state =>
  isIntermediateTierSelector(state) || isZimTierSelector(state)

/** Whether account and documents may have changed while the user was away, verifying elsewhere. */
export const shouldLoadDocumentsOnAppStateChangeSelector: Selector<boolean> = state =>
  isAuthenticatedSelector(state) && !hasSettingsLockSelector(state) && !isFullyVerifiedSelector(state)

// The second tier: who the user is, by their own account

export const tier2CompleteSelector: Selector<boolean> = state => !!accountVerifiableTierSelector(state)

/** The exchange asks for more than it did when the user told it. */
export const askT2CompleteForSSNSelector: Selector<boolean> = state =>
  tier2CompleteSelector(state) && requiresSSNSelector(state) && !hasAccountProfileSSNSelector(state)
export const askT2CompleteForOccupationSelector: Selector<boolean> = state =>
  tier2CompleteSelector(state) &&
  requiresOccupationSelector(state) &&
  !accountProfileSelector(state)?.occupation

// The quick verification, which needs no documents. Only social security numbers make it possible, and only as long as the
// exchange has decided nothing.

const kycFlagsSelector = (state: RootState) => accountSettingsSelector(state)?.kyc_flags

export const canExpressVerifyOnboardingSelector: Selector<boolean> = state =>
  homeCountrySelector(state) === 'US' && isUndecidedSelector(state) && !isCorporateAccountSelector(state)

/** The last four digits were not enough. */
export const isFullSSNRequiredSelector: Selector<boolean> = state =>
  hasExpressFailedSelector(state) && !hasAccountProfileSSNSelector(state)

export const isExpressApplicantSelector: Selector<boolean> = state =>
  kycFlagsSelector(state)?.user_kyc_tier2_fiat_applicant ??
  (expressVerificationEnabledSelector(state) && canExpressVerifyOnboardingSelector(state))
export const isExpressApprovedSelector: Selector<boolean> = state =>
  kycFlagsSelector(state)?.user_kyc_tier2_fiat_approved ?? false

export const isExpressVerificationPendingSelector = ({ onboarding }: RootState) =>
  onboarding.verification.isExpressVerificationPending
/** The exchange has still to check what the user has told. */
export const isExpressVerificationPendingKYCSelector: Selector<boolean> = state =>
  isExpressVerificationPendingSelector(state) && isUndecidedSelector(state)

/** It has ended while the app was closed or being loaded anew, so that its user has yet to hear of it. */
export const isExpressOutcomeUntoldSelector: Selector<boolean> = state =>
  state.onboarding.persistedOnboarding.targetVerificationTier === 'express' &&
  !isUndecidedSelector(state) &&
  !isFullyVerifiedSelector(state)

/** The user is on the way to the third tier, which needs documents. */
export const isT3VerificationTargetedSelector: Selector<boolean> = ({ onboarding }) =>
  onboarding.persistedOnboarding.targetVerificationTier === 't3'

export const verificationPendingDateSelector = ({ onboarding }: RootState) =>
  onboarding.persistedOnboarding.verificationPendingDate
export const hasSentVerificationStatusSelector = ({ onboarding }: RootState) =>
  onboarding.persistedOnboarding.hasSentVerificationStatus
export const convertAccountToCorporateSelector = ({ onboarding }: RootState) =>
  onboarding.verification.convertAccountToCorporate
