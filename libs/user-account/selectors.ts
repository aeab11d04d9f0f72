import type { AccountPreferences } from '@veltra/api/operations/preferences'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState, Selector } from '@veltra/framework/state'
import { loadAccountProfile, loadAccountSettings, type PreferenceKey } from './actions'
import { accountProfileCountrySelector, accountProfileSelector, accountSettingsSelector } from './identity'

/** Whether the settings are on their way; trying again after a failure counts, too. */
export const loadingAccountSettingsSelector = createLoadingSelector(loadAccountSettings)
export const loadingAccountAccountProfileSelector = createLoadingSelector(loadAccountProfile)

/** The account's global lock against changes of its settings. */
export const hasSettingsLockSelector: Selector<boolean> = state =>
  accountSettingsSelector(state)?.settings_lock ?? false

// How far the account is verified

const kycFlagsSelector = (state: RootState) => accountSettingsSelector(state)?.kyc_flags

export const isCorporateAccountSelector: Selector<boolean> = state =>
  kycFlagsSelector(state)?.is_corporate ?? false
export const accountTier4OpenSelector: Selector<boolean> = state =>
  kycFlagsSelector(state)?.tier4_open ?? false
export const hasIncompleteVerifySelector: Selector<boolean> = state =>
  kycFlagsSelector(state)?.incomplete_verify ?? false

export const accountProfileTierSelector = (state: RootState) => accountProfileSelector(state)?.tier
/** Without one, the verification begins with its first step. */
export const accountVerifiableTierSelector = (state: RootState) =>
  accountProfileSelector(state)?.tier_verifiable
export const tierBucketSelector = (state: RootState) => accountProfileSelector(state)?.tier_bucket
/** Unix seconds. */
export const accountCreationDateSelector = (state: RootState) => accountProfileSelector(state)?.created_time
/** Why the last change of the profile was refused. */
export const accountProfileUpdateErrorSelector = ({ userAccount }: RootState) =>
  userAccount.accountProfileUpdateError
/** Why the account could not be closed. */
export const accountClosureErrorSelector = ({ userAccount }: RootState) => userAccount.closureError

// What the account remembers on all its devices

/** When the user acknowledged each regulatory item, as a calendar date. */
export type Acknowledgements = NonNullable<AccountPreferences['global.terms_acknowledgement']>

const NONE: Acknowledgements = Object.freeze({})

export const accountPreferencesSelector = ({ userAccount }: RootState) => userAccount.accountPreferences
export const accountPreferencesLoadedSelector = ({ userAccount }: RootState) =>
  userAccount.accountPreferencesLoaded
/** In which the exchange reckons for the user; absent until it is known. */
export const accountCurrencySelector = (state: RootState) =>
  accountPreferencesSelector(state)?.['global.display_currency']
/** Until the write is over, what the account tells of this preference is out of date. */
export const isPreferenceBeingSavedSelector = ({ userAccount }: RootState, key: PreferenceKey) =>
  userAccount.accountPreferencesBeingSaved.includes(key)

export const acknowledgementsSelector: Selector<Acknowledgements> = state =>
  accountPreferencesSelector(state)?.['global.terms_acknowledgement'] ?? NONE
/** Australians have to accept a notice before they stake for the first time. */
export const hasStakingAUWarningSelector = (state: RootState) =>
  accountProfileCountrySelector(state) === 'AU' && !acknowledgementsSelector(state)['au-stake']?.dt
/** The same list as long as its markets are. */
export const spotFavoritedPairsSelector = (state: RootState) =>
  accountPreferencesSelector(state)?.['global.favorite_pairs']?.spot

/** The pairs that the account may trade, as far as they are known. */
export const accountAvailablePairsSelector: Selector<readonly string[]> = ({ userAccount }) =>
  userAccount.accountAvailablePairs ?? EMPTY_ARRAY
