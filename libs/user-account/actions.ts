import type { TfaId } from '@veltra/api/enumerations'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { AccountPreferences } from '@veltra/api/operations/preferences'
import type { TfaChallenge } from '@veltra/api/operations/secondFactorRecords'
import { createAction } from '@veltra/framework/createAction'

const DEFAULT_PREFERENCE_KEYS: readonly (keyof AccountPreferences)[] = [
  'global.display_currency',
  'global.favorite_pairs',
  'global.language',
  'global.terms_acknowledgement',
]

export const loadAccountSettings = createAction('USER_ACCOUNT/LOAD_ACCOUNT_SETTINGS')
export const setAccountSettings = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_SETTINGS',
  (accountSettings?: AccountSettings) => accountSettings,
)
export const loadAccountProfile = createAction('USER_ACCOUNT/LOAD_ACCOUNT_PROFILE')
export const setAccountProfile = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_PROFILE',
  (accountProfile?: AccountProfile) => accountProfile,
)
/** Asks for what a passkey has to sign, on behalf of a feature. */
export const loadTfaChallenge = createAction(
  'USER_ACCOUNT/LOAD_TFA_CHALLENGE',
  (tfaId: TfaId, feature: number) => ({ tfaId, feature }),
)
export const setTfaChallenge = createAction(
  'USER_ACCOUNT/SET_TFA_CHALLENGE',
  (tfaId: TfaId, challenge: TfaChallenge) => ({ tfaId, challenge }),
)
export const loadAccountAvailablePairs = createAction('USER_ACCOUNT/LOAD_AVAILABLE_PAIRS')
export const setAccountAvailablePairs = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_AVAILABLE_PAIRS',
  (pairs: readonly string[]) => ({ pairs }),
)
export const loadAccountPreferences = createAction(
  'USER_ACCOUNT/LOAD_ACCOUNT_PREFERENCES',
  (keys: readonly (keyof AccountPreferences)[] = DEFAULT_PREFERENCE_KEYS) => ({ keys }),
)
/** Stores preferences beside those that are known already. */
export const setAccountPreferences = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_PREFERENCES',
  (accountPreferences: AccountPreferences) => accountPreferences,
)
export const updateAccountPreferences = createAction(
  'USER_ACCOUNT/UPDATE_ACCOUNT_PREFERENCES',
  (accountPreferences: AccountPreferences) => ({ accountPreferences }),
)
export const updateAccountPreferencesSuccess = createAction(
  'USER_ACCOUNT/UPDATE_ACCOUNT_PREFERENCES/SUCCESS',
  (accountPreferences: AccountPreferences) => ({ accountPreferences }),
)
