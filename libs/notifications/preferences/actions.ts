import type { NotificationPreference } from '@veltra/api/operations/notifications'
import { createAction } from '@veltra/framework/createAction'

/** What the user can be notified of; "global" stands for all of it. */
export type NotificationScope =
  | 'global'
  | 'order-filled'
  | 'triggered-orders'
  | 'price-alerts'
  | 'volatility-alerts'
  | 'funding-deposit-credited'
  | 'funding-withdrawal-debited'

export const loadNotificationPreferences = createAction('NOTIFICATIONS/LOAD_PREFERENCES')
export const updateNotificationPreferences = createAction(
  'NOTIFICATIONS/UPDATE_PREFERENCES',
  (scope: NotificationScope, enabled: boolean, product: 'zim') => ({ scope, enabled, product }),
)
/** Null when they have to be loaded anew. */
export const setNotificationPreferences = createAction(
  'NOTIFICATIONS/SET_PRICE_ALERTS_ENABLED',
  (preferences: readonly NotificationPreference[] | null) => ({ preferences }),
)
export const setIsSubscriptionActive = createAction(
  'NOTIFICATIONS/SET_ISSUBSCRIPTION_ACTIVE',
  (value: boolean) => ({ value }),
)
/** Tells the exchange where the signed-in user's notices can reach this device. */
export const registerDeviceToken = createAction(
  'NOTIFICATION_PERMISSION/REGISTER_DEVICE_TOKEN',
  (platform: 'ios' | 'android', token: string) => ({ platform, token }),
)
