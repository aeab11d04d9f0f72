import {
  nativeOnboardingEnabledSelector,
  StakingEnabled,
  stakeRestrictedCountriesSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { isAccreditedInvestorSelector, userCountrySelector } from '@veltra/user-account/identity'
import { isCountryIn } from '@veltra/market-data/futures'
import { isStarterTierSelector } from '@veltra/onboarding/state/tierSelectors'
import { verificationStatusSelector } from '@veltra/onboarding/verification'
import { earnStrategiesSelector } from './strategies'

export const isStakeRestrictedSelector = (state: RootState) =>
  isCountryIn(stakeRestrictedCountriesSelector(state), userCountrySelector(state))

/** Whether what is known of the user is enough to stake. */
export const maySkipStakingVerificationSelector = (state: RootState) =>
  !nativeOnboardingEnabledSelector(state) ||
  verificationStatusSelector(state) === 'verified' ||
  isStarterTierSelector(state)

export const isStakingAvailableSelector = (state: RootState) =>
  StakingEnabled(state) && isAuthenticatedSelector(state) && maySkipStakingVerificationSelector(state)

/** What the user has staked stays theirs, whether or not they may add to it. */
export const mayHaveStakesSelector = (state: RootState) =>
  StakingEnabled(state) && isAuthenticatedSelector(state)

/** False while it may still turn out that the user can stake. */
export const isStakingKnownUnavailableSelector = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  !isStakingAvailableSelector(state) &&
  !(StakingEnabled(state) && verificationStatusSelector(state) === 'notLoaded')

/** Whether the user is invited to put more to work. */
export const isStakingButtonsAvailableSelector = (state: RootState) =>
  isStakingAvailableSelector(state) &&
  !isAccreditedInvestorSelector(state) &&
  !!earnStrategiesSelector(state)?.length
