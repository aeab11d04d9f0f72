import type { AccountPreferences } from '@veltra/api/operations/preferences'
import { getSession } from '@veltra/framework/session'
import { updateAccountPreferences, type PreferenceKey } from '@veltra/user-account/actions'

const filledIn = new Map<PreferenceKey, number>()

/**
 * Gives the account what it doesn't remember yet, once in each session. Every write is followed by a load, which after a
 * failure finds the value missing again.
 */
export const fillPreference = <Key extends PreferenceKey>(key: Key, value: AccountPreferences[Key]) => {
  if (filledIn.get(key) === getSession()) return undefined
  filledIn.set(key, getSession())
  return updateAccountPreferences({ [key]: value })
}
