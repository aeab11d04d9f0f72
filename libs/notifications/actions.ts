import { createAction } from '@veltra/framework/createAction'

export const loadNotificationPreferences = createAction('NOTIFICATIONS/LOAD_PREFERENCES')
/** Tells the exchange where the signed-in user's notices can reach this device. */
export const registerDeviceToken = createAction(
  'NOTIFICATION_PERMISSION/REGISTER_DEVICE_TOKEN',
  (platform: 'ios' | 'android', token: string) => ({ platform, token }),
)
