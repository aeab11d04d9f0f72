/*
 * Holds what the store knows of the user's notification settings. Each of two actions replaces one
 * field and copies the other, and signing out brings back the initial state, so nothing carries
 * over to the next user.
 */
import type { NotificationPreference } from '@veltra/api/operations/notifications'
import { createReducer } from '@veltra/framework/createReducer'
import { signOut } from '@veltra/framework/signOut'
import { setIsSubscriptionActive, setNotificationPreferences } from './actions'

interface ZimNotificationsState {
  /** Null until they have loaded. */
  readonly notificationPreferences: readonly NotificationPreference[] | null
  /** Pushes for the signed-in user reach this device. */
  readonly isSubscriptionActive: boolean
}

declare module '@veltra/framework/state' {
  interface RootState {
    zimNotifications: ZimNotificationsState
  }
}

/**
 * Frozen because this one object is handed out again at each sign-out; a handler has to copy it,
 * as a write would spoil the start for everybody after.
 */
const INITIAL_STATE: ZimNotificationsState = Object.freeze({
  notificationPreferences: null,
  isSubscriptionActive: false,
})

export const zimNotificationsReducer = createReducer<ZimNotificationsState>(INITIAL_STATE, on => [
  on(setIsSubscriptionActive, (state, { payload }) => ({ ...state, isSubscriptionActive: payload.value })),
  on(setNotificationPreferences, (state, { payload }) => ({
    ...state,
    notificationPreferences: payload.preferences,
  })),
  on(signOut, () => INITIAL_STATE),
])
