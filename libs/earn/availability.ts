import {
  nativeOnboardingEnabledSelector,
  StakingEnabled,
  stakeRestrictedCountriesSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { userCountrySelector } from '@veltra/market-data/account'
import { isCountryIn } from '@veltra/market-data/futures'
import { isStarterTierSelector } from '@veltra/onboarding/ftue'
import { isFullyVerifiedSelector } from '@veltra/onboarding/verification'

export const isStakeRestrictedSelector = (state: RootState) =>
  isCountryIn(stakeRestrictedCountriesSelector(state), userCountrySelector(state))

/** Whether what is known of the user is enough to stake. */
export const maySkipStakingVerificationSelector = (state: RootState) =>
  !nativeOnboardingEnabledSelector(state) || isFullyVerifiedSelector(state) || isStarterTierSelector(state)

export const isStakingAvailableSelector = (state: RootState) =>
  StakingEnabled(state) && isAuthenticatedSelector(state) && maySkipStakingVerificationSelector(state)
