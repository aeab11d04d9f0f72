import { createAction } from '@veltra/framework/createAction'

/** "SNOOZED" postpones the question to a day that the store knows. */
export type NotificationPermission = 'NOT_SET' | 'ALLOWED' | 'BLOCKED' | 'SNOOZED'

/** Asks for the permission, or leads to the system's settings when only those can give it. */
export const requestNotificationsPermission = createAction(
  'NOTIFICATION_PERMISSION/REQUEST',
  (source?: string) => ({ source }),
)
export const blockNotifications = createAction('NOTIFICATION_PERMISSION/BLOCK', (source?: string) => ({
  source,
}))
export const snoozeNotificationsPermission = createAction(
  'NOTIFICATION_PERMISSION/SNOOZE',
  (source?: string) => ({ source }),
)
export const setNotificationsPermission = createAction(
  'NOTIFICATION_PERMISSION/SET',
  (pref: NotificationPermission) => ({ pref }),
)
export const setNotificationsSystemPermissionStatus = createAction(
  'NOTIFICATION_PERMISSION/SET_SYSTEM_STATUS',
  (status: NotificationPermission) => ({ status }),
)
export const setNextNotificationsPermissionAskingTime = createAction(
  'NOTIFICATION_PERMISSION/SET_NEXT_ASKING_TIME',
  (nextAskingTimeInMillis: number) => ({ nextAskingTimeInMillis }),
)
export const setAccountCreationNotificationStatus = createAction(
  'NOTIFICATION_PERMISSION/SET_ACCOUNT_CREATION_NOTIFICATION_STATUS',
  (preference: NotificationPermission) => ({ preference }),
)
export const incrementTimesDeniedNativePopup = createAction(
  'NOTIFICATION_PERMISSION/INCREMENT_TIMES_DENIED_NATIVE_POPUP',
)
/** The system has taken its answer back. */
export const resetNotificationsStatus = createAction('NOTIFICATION_PERMISSION/RESET_NOTIFICATION_STATUS')
export const notificationPermissionsGranted = createAction('NOTIFICATION_PERMISSION/GRANTED')
