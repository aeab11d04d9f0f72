import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** What the exchange tells of the person. Fields that nobody here reads go to the remote flag service as they are. */
export interface AccountProfile {
  /** Two letters. */
  readonly country?: string | null
  readonly province?: { readonly name?: string } | null
  readonly tier?: number | string | null
  readonly tier_bucket?: string | null
}

/** Repeats much of the profile. */
export interface AccountSettings extends AccountProfile {
  readonly is_vip?: boolean | null
  /** Seconds since the epoch; 0 while the settings are not locked. */
  readonly settings_lock_expiration?: number
  /** Such as "Europe/Lisbon". */
  readonly timezone?: string
}

/** Whether the stored account, if any, is back. */
export const userAccountRehydratedSelector: Selector<boolean> = toCome('The stored account', () => true)
/** Names the user to outside services without telling who it is. */
export const userHashSelector: Selector<string | undefined> = toCome(
  'The hash that names the user',
  () => undefined,
)
export const accountProfileSelector: Selector<AccountProfile | undefined> = toCome(
  'The profile of the account',
  () => undefined,
)
/** Two letters. */
export const accountProfileCountrySelector: Selector<string | undefined> = state =>
  accountProfileSelector(state)?.country ?? undefined
/** Whether the exchange has approved the user's declaration to be one. */
export const isAccreditedInvestorSelector: Selector<boolean> = toCome(
  'Whether the user is an accredited investor',
  () => false,
)
export const accountSettingsSelector: Selector<AccountSettings | undefined> = toCome(
  'The settings of the account',
  () => undefined,
)
/** Whether the user signed in with credentials since the app was started. */
export const hasLoggedInSelector: Selector<boolean> = toCome('Signing in with credentials', () => false)
