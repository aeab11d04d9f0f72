/*
 * Reads, merges and deletes the signed-in account's preferences, working directly on the object
 * that preferencesOf returns.
 */
import { deletePreferences, getPreferences, updatePreferences } from '@veltra/api/operations/preferences'
import { preferencesOf } from '../accounts/preferences'
import { readList } from '../http/read'
import { signedIn } from '../http/route'

export const preferenceRoutes = [
  signedIn(getPreferences, ({ account, query }) => {
    const keys = readList(query, 'keys')
    const all = Object.entries(preferencesOf(account))
    // Without keys the whole set comes back. A key that isn't set is left out of the answer.
    return Object.fromEntries(all.filter(([key]) => keys.length === 0 || keys.includes(key)))
  }),

  signedIn(updatePreferences, ({ account, body }) => Object.assign(preferencesOf(account), body)),

  signedIn(deletePreferences, ({ account, query }) => {
    const preferences = preferencesOf(account)
    // An empty list deletes nothing here.
    for (const key of readList(query, 'keys')) delete preferences[key]
  }),
]
