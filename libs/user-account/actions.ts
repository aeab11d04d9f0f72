import type { BaselRiskCode } from '@veltra/api/operations/baselRisk'
import type { ApiErrorCode } from '@veltra/api/errorCodes'
import type { TfaId } from '@veltra/api/enumerations'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'
import type { AccountPreferences } from '@veltra/api/operations/preferences'
import type { TfaChallenge } from '@veltra/api/operations/secondFactorRecords'
import { createAction, type Action } from '@veltra/framework/createAction'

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
/** Sends the fields to change. Once they are stored, the other actions follow, and the profile is read again. */
export const updateAccountProfile = createAction(
  'USER_ACCOUNT/UPDATE_ACCOUNT_PROFILE',
  (accountProfileUpdates: AccountProfile, onSuccessActions: readonly Action[]) => ({
    accountProfileUpdates,
    onSuccessActions,
  }),
)
/** Without an error, the last one is cleared. */
export const setAccountProfileUpdateError = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_PROFILE_UPDATE_ERROR',
  (error?: ApiErrorCode) => ({ error }),
)

/** What the account remembers on all its devices, by the key under which the exchange keeps it. */
export type PreferenceKey = keyof AccountPreferences

export const ALL_PREFERENCES: readonly PreferenceKey[] = [
  'global.display_currency',
  'global.favorite_pairs',
  'global.language',
  'global.terms_acknowledgement',
]

export const loadAccountPreferences = createAction(
  'USER_ACCOUNT/LOAD_ACCOUNT_PREFERENCES',
  (keys: readonly PreferenceKey[] = ALL_PREFERENCES) => ({ keys }),
)
/** Stores preferences beside those that are known already. One that is there but undefined was asked for and isn't set. */
export const setAccountPreferences = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_PREFERENCES',
  (accountPreferences: AccountPreferences) => accountPreferences,
)
/** Keeps what the exchange has just stored, before it is read back. Unlike news from the account it changes nothing else. */
export const keepAccountPreferences = createAction(
  'USER_ACCOUNT/KEEP_ACCOUNT_PREFERENCES',
  (accountPreferences: AccountPreferences) => accountPreferences,
)
/** Writes some of the preferences. The other actions follow if that fails, so that the device can go back. */
export const updateAccountPreferences = createAction(
  'USER_ACCOUNT/UPDATE_ACCOUNT_PREFERENCES',
  (accountPreferences: AccountPreferences, failCallback?: readonly Action[]) => ({
    accountPreferences,
    failCallback,
  }),
)
/** Tells the user so. Among the actions that follow a failed write, it gets the reason from there. */
export const preferenceNotSaved = createAction('ACCOUNT_PREFERENCES/NOT_SAVED', (reason?: ApiErrorCode) => ({
  reason,
}))
/** Whatever became of the write, it is over. */
export const updateAccountPreferencesSuccess = createAction(
  'USER_ACCOUNT/UPDATE_ACCOUNT_PREFERENCES/SUCCESS',
  (accountPreferences: AccountPreferences) => ({ accountPreferences }),
)

export const loadAccountAvailablePairs = createAction('USER_ACCOUNT/LOAD_AVAILABLE_PAIRS')
export const setAccountAvailablePairs = createAction(
  'USER_ACCOUNT/SET_ACCOUNT_AVAILABLE_PAIRS',
  (pairs: readonly string[]) => ({ pairs }),
)

/** Asks how the exchange rates the region where the user lives. */
export const loadAccountBaselRisk = createAction('USER_ACCOUNT/LOAD_ACCOUNT_BASEL_RISK')
export const setAccountBaselRisk = createAction('USER_ACCOUNT/BASEL_RISK', (code?: BaselRiskCode) => ({
  code,
}))

/** Asks support to close the account, and then signs the user out everywhere. */
export const createClosureTicket = createAction(
  'USER_ACCOUNT/CREATE_CLOSURE_TICKET',
  (reasons: readonly { readonly tag: string }[]) => ({ reasons }),
)
/** Without an error, the last one is cleared. */
export const setClosureError = createAction('USER_ACCOUNT/SET_CLOSURE_ERROR', (error?: string) => ({ error }))

/** Asks for what a passkey has to sign, on behalf of a feature. */
export const loadTfaChallenge = createAction(
  'USER_ACCOUNT/LOAD_TFA_CHALLENGE',
  (tfaId: TfaId, feature: number) => ({ tfaId, feature }),
)
export const setTfaChallenge = createAction(
  'USER_ACCOUNT/SET_TFA_CHALLENGE',
  (tfaId: TfaId, challenge: TfaChallenge) => ({ tfaId, challenge }),
)
