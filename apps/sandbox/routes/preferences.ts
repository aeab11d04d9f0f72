import { preferencesOf } from '../accounts/preferences'
import { readList } from '../http/read'
import { signedIn } from '../http/route'

export const preferenceRoutes = [
  signedIn.get('/preferences', ({ account, query }) => {
    const keys = readList(query, 'keys')
    const all = Object.entries(preferencesOf(account))
    return Object.fromEntries(all.filter(([key]) => keys.length === 0 || keys.includes(key)))
  }),

  signedIn.put('/preferences', ({ account, body }) => Object.assign(preferencesOf(account), body)),

  signedIn.delete('/preferences', ({ account, query }) => {
    const preferences = preferencesOf(account)
    for (const key of readList(query, 'keys')) delete preferences[key]
  }),
]
