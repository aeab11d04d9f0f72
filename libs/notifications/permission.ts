/*
 * Gives other modules the permission to notify without importing its implementation: each export
 * is built by toCome from a description and a function, which yields NOT_SET for the two statuses
 * and undefined for the source.
 */
import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

export type NotificationPermission = 'NOT_SET' | 'ALLOWED' | 'BLOCKED' | 'SNOOZED'

export const notificationsStatusSelector: Selector<NotificationPermission> = toCome(
  'The permission to notify',
  () => 'NOT_SET',
)
/** Asks the operating system. */
export const getSystemNotificationsStatus: () => Promise<NotificationPermission> = toCome(
  'The permission to notify, as the system has it',
  async () => 'NOT_SET',
)
/** Where the user was when the permission last changed. */
export const notificationsSourceSelector: Selector<string | undefined> = toCome(
  'Where the permission to notify last changed',
  () => undefined,
)
