import { createSelector } from 'reselect'
import type { NewAccount } from '@veltra/api/operations/accountRecords'
import { createFeatureFlagSelector } from '@veltra/app-shared/flags/createFeatureFlagSelector'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountProfileCountrySelector } from '@veltra/user-account/identity'
import { isActivationPossible } from '../signUp/isActivationPossible'
import './onboarding'

const accountSelector = ({ onboarding }: RootState) => onboarding.account
const persistedSelector = ({ onboarding }: RootState) => onboarding.persistedOnboarding

// What was typed to open an account

export const countrySelector = (state: RootState) => accountSelector(state).country
/** Where the user lives, which may be elsewhere than where the account was opened. */
export const homeCountrySelector = (state: RootState) =>
  countrySelector(state) || accountProfileCountrySelector(state)
export const regionSelector = (state: RootState) => accountSelector(state).region
export const emailSelector = (state: RootState) => accountSelector(state).email
export const usernameSelector = (state: RootState) => accountSelector(state).userName
/** The account that was opened here is in use. */
export const hasCompleteAccountCreation = (state: RootState) => accountSelector(state).complete
export const baselRiskCodeSelector = (state: RootState) => accountSelector(state).baselRiskCode
export const createAccountErrorSelector = (state: RootState) => accountSelector(state).error
export const emailVerificationSelector = (state: RootState) => accountSelector(state).emailVerification
/** The exchange can't serve the chosen country. */
export const isAccountRestrictedSelector: Selector<boolean> = state => baselRiskCodeSelector(state) === 'red'

export const accountCreationStatusSelector = createSelector(
  [accountSelector],
  ({ country, userName, password, email }) => ({
    country: !!country,
    userName: !!userName,
    password: !!password,
    email: !!email,
  }),
)

// Referral

const referralsOnboardingSelector = createFeatureFlagSelector('referralsOnboarding')

export const rewardCodeSelector = (state: RootState) => persistedSelector(state).reward_code
export const isReferralSelector: Selector<boolean> = state =>
  !!rewardCodeSelector(state) && referralsOnboardingSelector(state)

/** Holds the password: never log or report it. */
export const createAccountParamsSelector = createSelector(
  [accountSelector, rewardCodeSelector],
  ({ userName, email, password, country, region }, rewardCode): NewAccount => ({
    username: userName || undefined,
    email: email || undefined,
    password: password || undefined,
    country: country || undefined,
    province: region || undefined,
    reward_code: rewardCode || undefined,
  }),
)

// An account that waits for its code

/** Since when it does. */
export const accountCreatedDateSelector = (state: RootState) => persistedSelector(state).accountCreatedDate
/** Whether the code is still good. Reads the clock, so nobody may memoize it. */
export const accountCreatedSelector: Selector<boolean> = state => {
  const created = accountCreatedDateSelector(state)
  return !!created && isActivationPossible(created)
}
