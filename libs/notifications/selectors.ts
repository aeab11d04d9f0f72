import type { Selector } from '@veltra/framework/state'

/** Whether it is time to ask for the permission to send notifications. */
export const shouldAskForNotificationPermissionSelector: Selector<boolean> = () => false
