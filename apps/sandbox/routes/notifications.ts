import {
  getUserNotificationPreferences,
  registerDeviceToken,
  updateUserNotificationPreference,
  updateVolatilityAlertsSubscription,
} from '@veltra/api/operations/notifications'
import { invalidArgument } from '../http/Refusal'
import { readText } from '../http/read'
import { signedIn } from '../http/route'

export const notificationRoutes = [
  signedIn(getUserNotificationPreferences, ({ account, exchange, query }) =>
    exchange.pushes
      .preferencesOf(account)
      .filter(
        it => it.channel === (query.channel ?? it.channel) && it.product === (query.product ?? it.product),
      ),
  ),

  signedIn(updateUserNotificationPreference, ({ account, exchange, body }) => {
    const { enabled } = body
    if (typeof enabled !== 'boolean') throw invalidArgument('enabled')
    const scope = readText(body, 'scope')
    const preferences = exchange.pushes.preferencesOf(account)
    const known = preferences.find(it => it.scope === scope)
    if (known) known.enabled = enabled
    else preferences.push({ channel: 'mobile', product: 'zim', scope, enabled })
  }),

  signedIn(registerDeviceToken, ({ account, exchange, body }) =>
    exchange.pushes.register(account, readText(body, 'token')),
  ),

  signedIn(updateVolatilityAlertsSubscription, ({ body }) => {
    if (!Array.isArray(body['asset-pairs'])) throw invalidArgument('asset-pairs')
  }),
]
