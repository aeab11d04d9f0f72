import { perAccount } from '../accounts/perAccount'
import { invalidArgument } from '../http/Refusal'
import { readText } from '../http/read'
import { signedIn } from '../http/route'

type Preference = { channel: string; product: string; scope: string; enabled: boolean }

const SCOPES = [
  'global',
  'order-filled',
  'triggered-orders',
  'price-alerts',
  'volatility-alerts',
  'funding-deposit-credited',
  'funding-withdrawal-debited',
]

const preferencesOf = perAccount((): Preference[] =>
  SCOPES.map(scope => ({ channel: 'mobile', product: 'zim', scope, enabled: true })),
)

/** Where the account's notifications are pushed to. */
const tokensOf = perAccount(() => new Set<string>())

export const notificationRoutes = [
  signedIn.get('/notifications/preferences', ({ account, query }) =>
    preferencesOf(account).filter(
      it => it.channel === (query.channel ?? it.channel) && it.product === (query.product ?? it.product),
    ),
  ),

  signedIn.patch('/notifications/preferences', ({ account, body }) => {
    const { enabled } = body
    if (typeof enabled !== 'boolean') throw invalidArgument('enabled')
    const named = {
      channel: readText(body, 'channel'),
      product: readText(body, 'product'),
      scope: readText(body, 'scope'),
    }
    const preferences = preferencesOf(account)
    const known = preferences.find(
      it => it.channel === named.channel && it.product === named.product && it.scope === named.scope,
    )
    if (known) known.enabled = enabled
    else preferences.push({ ...named, enabled })
  }),

  signedIn.post('/token/register', ({ account, body }) => {
    tokensOf(account).add(readText(body, 'token'))
  }),

  signedIn.put('/notifications/alerts/volatility', ({ body }) => {
    if (!Array.isArray(body['asset-pairs'])) throw invalidArgument('asset-pairs')
  }),
]
