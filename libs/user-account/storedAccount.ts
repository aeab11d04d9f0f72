/*
 * Reduces the account's settings and profile to listed fields before redux-persist writes them. A
 * field missing from the lists is dropped, so anything new stays off the device until it is added
 * here.
 */
import { createTransform } from 'redux-persist'
import { pick } from 'es-toolkit/object'
import type { AccountProfile, AccountSettings } from '@veltra/api/operations/accountRecords'

// What the device keeps of the account tells nothing of the person.

export const ACCOUNT_SETTINGS_NON_PII_KEYS = [
  'notification_flags',
  'access_flags',
  'verification_flags',
  'tfa',
  'settings_lock',
  'settings_lock_expiration',
  'tier',
  'lang_code',
  'timezone',
  'has_master_key',
  'has_tfa',
  'has_tfa_master_key',
  'has_tfa_trading',
  'has_tfa_funding',
  'kyc_flags',
  'trade_futures',
  'is_vip',
] as const satisfies readonly (keyof AccountSettings)[]

export const ACCOUNT_PROFILE_NON_PII_KEYS = [
  'country',
  'created_time',
  'tier',
  'tier_bucket',
  'tier_verifiable',
  'tier_verified',
] as const satisfies readonly (keyof AccountProfile)[]

const LISTS: Readonly<Record<string, readonly string[]>> = {
  accountSettings: ACCOUNT_SETTINGS_NON_PII_KEYS,
  accountProfile: ACCOUNT_PROFILE_NON_PII_KEYS,
}

/**
 * Filters on the way into storage only; what is read back passes unchanged. The whitelist comes
 * from the keys of `LISTS`, so the lookup finds a list for each field it handles.
 */
export const withoutPersonalData = createTransform(
  (record: object | undefined, field) =>
    record && pick(record as Record<string, unknown>, [...LISTS[field as string]!]),
  undefined,
  { whitelist: Object.keys(LISTS) },
)
