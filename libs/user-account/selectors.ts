import type { Selector } from '@veltra/framework/state'

/** Storage key of the account's data. */
export const USER_ACCOUNT_REDUCER_KEY = 'userAccountReducer'

/** When the user acknowledged each regulatory item, as a calendar date. */
export type Acknowledgements = Readonly<Record<string, { readonly dt: string }>>

const NONE: Acknowledgements = Object.freeze({})

/** Part of the account's preferences, which nobody can have before signing in. */
export const acknowledgementsSelector: Selector<Acknowledgements> = () => NONE

/** The account's global lock against changes of its settings. */
export const hasSettingsLockSelector: Selector<boolean> = () => false
