import type { RootState } from '@veltra/framework/state'
import { accountSettingsSelector } from './identity'

/** Storage key of the account's data. */
export const USER_ACCOUNT_REDUCER_KEY = 'userAccountReducer'

/** When the user acknowledged each regulatory item, as a calendar date. */
export type Acknowledgements = Readonly<Record<string, { readonly dt: string }>>

const NONE: Acknowledgements = Object.freeze({})

export const accountPreferencesLoadedSelector = ({ userAccount }: RootState) =>
  userAccount.accountPreferences !== undefined
/** Part of the account's preferences. */
export const acknowledgementsSelector = ({ userAccount }: RootState): Acknowledgements =>
  userAccount.accountPreferences?.['global.terms_acknowledgement'] ?? NONE

/** The account's global lock against changes of its settings. */
export const hasSettingsLockSelector = (state: RootState) =>
  accountSettingsSelector(state)?.settings_lock ?? false
