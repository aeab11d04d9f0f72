import {
  canadaAcquisitionLimitSelector,
  selfCertificationEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { marginEligibilityStatusSelector } from '@veltra/user-account/marginEligibility/selectors'

// Which rows of the account have something to show.

export const isMarginEligibilityVisible = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  selfCertificationEnabledSelector(state) &&
  marginEligibilityStatusSelector(state) !== 'NOT_REQUIRED' &&
  !canadaAcquisitionLimitSelector(state)
