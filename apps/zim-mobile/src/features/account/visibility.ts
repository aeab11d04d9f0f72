import { selfCertificationEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import {
  hasAcquisitionLimitSelector,
  marginEligibilityStatusSelector,
} from '@veltra/user-account/marginEligibility/selectors'
import { accountProfileTierSelector } from '@veltra/user-account/selectors'

/** Whether there is something to wait for. The loads never give up, so a failed try counts as the end. */
export const isAccountDetailsLoading = (state: RootState) =>
  [loadAccountSettings, loadAccountProfile, getDocuments]
    .map(load => getLoading(state, load))
    .some(({ running, hasFailed }) => running > 0 && !hasFailed)

// Which rows of the account have something to show.

export const isMarginEligibilityVisible = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  selfCertificationEnabledSelector(state) &&
  marginEligibilityStatusSelector(state) !== 'NOT_REQUIRED' &&
  !hasAcquisitionLimitSelector(state)

/** With this tier a Canadian may certify to be an investor. */
const CERTIFIABLE_TIER = 3

export const isClientCertificationVisible = (state: RootState) =>
  hasAcquisitionLimitSelector(state) &&
  verificationStatusSelector(state) === 'verified' &&
  (accountProfileTierSelector(state) ?? 0) >= CERTIFIABLE_TIER
