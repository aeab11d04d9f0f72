import { nativeOnboardingEnabledSelector, StakingEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { isFullyVerifiedSelector } from '@veltra/onboarding/verification'

export const isStakingAvailableSelector = (state: RootState) =>
  StakingEnabled(state) &&
  isAuthenticatedSelector(state) &&
  (!nativeOnboardingEnabledSelector(state) || isFullyVerifiedSelector(state))
