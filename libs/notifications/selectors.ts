import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** Whether it is time to ask for the permission to send notifications. */
export const shouldAskForNotificationPermissionSelector: Selector<boolean> = toCome(
  'When to ask for the permission to notify',
  () => false,
)

/** How many of the exchange's messages to the user are unread. */
export const unreadContentCardsCountSelector: Selector<number> = toCome('Unread notifications', () => 0)
