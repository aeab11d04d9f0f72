import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { persistReducer, type PersistRecord } from '@veltra/framework/persist'
import * as actions from './actions'

/** Of the device, so it outlives a sign-out. */
interface NotificationsState {
  readonly status: actions.NotificationPermission
  /** As the system told it last; never "SNOOZED". */
  readonly systemStatus: actions.NotificationPermission
  /** Milliseconds since the epoch. */
  readonly nextAskingTimeInMillis: number
  /** The status when the user came to the e-mail address of a new account. */
  readonly accountCreationNotificationStatus: actions.NotificationPermission
  /** How often the user refused the system's own question; two are counted. */
  readonly timesDeniedNativePopup: number
  /** Where the user was at the last change. */
  readonly source?: string
}

declare module '@veltra/framework/state' {
  interface RootState {
    notifications: NotificationsState & PersistRecord
  }
}

const INITIAL_STATE: NotificationsState = Object.freeze({
  status: 'NOT_SET',
  systemStatus: 'NOT_SET',
  nextAskingTimeInMillis: 0,
  accountCreationNotificationStatus: 'NOT_SET',
  timesDeniedNativePopup: 0,
})

const reducer = createReducer<NotificationsState>(INITIAL_STATE, on => [
  on(actions.setNotificationsPermission, (state, { payload }) => ({ ...state, status: payload.pref })),
  on(actions.setNotificationsSystemPermissionStatus, (state, { payload }) => ({
    ...state,
    systemStatus: payload.status,
  })),
  on(actions.setNextNotificationsPermissionAskingTime, (state, { payload }) => ({
    ...state,
    ...payload,
    status: 'SNOOZED',
  })),
  on(actions.requestNotificationsPermission, storePayload),
  on(actions.blockNotifications, storePayload),
  on(actions.snoozeNotificationsPermission, storePayload),
  on(actions.setAccountCreationNotificationStatus, (state, { payload }) => ({
    ...state,
    accountCreationNotificationStatus: payload.preference,
  })),
  on(actions.incrementTimesDeniedNativePopup, state => ({
    ...state,
    timesDeniedNativePopup: state.timesDeniedNativePopup + 1,
  })),
])

export const notificationsReducer = persistReducer(
  {
    key: 'notificationReducer',
    whitelist: [
      'status',
      'nextAskingTimeInMillis',
      'systemStatus',
      'accountCreationNotificationStatus',
      'timesDeniedNativePopup',
    ],
    timeout: 0,
  },
  reducer,
)
