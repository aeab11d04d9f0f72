import type { Selector } from '@veltra/framework/state'

export type NotificationPermission = 'NOT_SET' | 'ALLOWED' | 'BLOCKED' | 'SNOOZED'

// Nobody is asked for the permission yet.

export const notificationsStatusSelector: Selector<NotificationPermission> = () => 'NOT_SET'
/** Where the user was when the permission last changed. */
export const notificationsSourceSelector: Selector<string | undefined> = () => undefined
