import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import { accountSettingsSelector } from './identity'

/** Storage key of the account's data. */
export const USER_ACCOUNT_REDUCER_KEY = 'userAccountReducer'

/** When the user acknowledged each regulatory item, as a calendar date. */
export type Acknowledgements = Readonly<Record<string, { readonly dt: string }>>

const NONE: Acknowledgements = Object.freeze({})

/** Part of the account's preferences. */
export const acknowledgementsSelector: Selector<Acknowledgements> = toCome(
  'What the user has acknowledged',
  () => NONE,
)

/** The account's global lock against changes of its settings. */
export const hasSettingsLockSelector = (state: RootState) =>
  accountSettingsSelector(state)?.settings_lock ?? false
