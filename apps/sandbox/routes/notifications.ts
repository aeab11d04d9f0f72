import {
  getUserNotificationPreferences,
  registerDeviceToken,
  updateUserNotificationPreference,
  updateVolatilityAlertsSubscription,
  type NotificationPreference,
} from '@veltra/api/operations/notifications'
import { perAccount } from '../accounts/perAccount'
import { invalidArgument } from '../http/Refusal'
import { readText } from '../http/read'
import { signedIn } from '../http/route'

const SCOPES = [
  'global',
  'order-filled',
  'triggered-orders',
  'price-alerts',
  'volatility-alerts',
  'funding-deposit-credited',
  'funding-withdrawal-debited',
]

const preferencesOf = perAccount((): NotificationPreference[] =>
  SCOPES.map(scope => ({ channel: 'mobile', product: 'zim', scope, enabled: true })),
)

/** Where the account's notifications are pushed to. */
const tokensOf = perAccount(() => new Set<string>())

export const notificationRoutes = [
  signedIn(getUserNotificationPreferences, ({ account, query }) =>
    preferencesOf(account).filter(
      it => it.channel === (query.channel ?? it.channel) && it.product === (query.product ?? it.product),
    ),
  ),

  signedIn(updateUserNotificationPreference, ({ account, body }) => {
    const { enabled } = body
    if (typeof enabled !== 'boolean') throw invalidArgument('enabled')
    const scope = readText(body, 'scope')
    const preferences = preferencesOf(account)
    const known = preferences.find(it => it.scope === scope)
    if (known) known.enabled = enabled
    else preferences.push({ channel: 'mobile', product: 'zim', scope, enabled })
  }),

  signedIn(registerDeviceToken, ({ account, body }) => {
    tokensOf(account).add(readText(body, 'token'))
  }),

  signedIn(updateVolatilityAlertsSubscription, ({ body }) => {
    if (!Array.isArray(body['asset-pairs'])) throw invalidArgument('asset-pairs')
  }),
]
