import type { NotificationProps as DrawnNotificationProps } from '@veltra/design/notification'

export interface NotificationProps extends Omit<DrawnNotificationProps, 'onPress'> {
  /** A tap runs it and closes the toast. */
  onPress?: () => void
  /** Runs once the toast is gone, however it closed. */
  onDismiss?: () => void
  /**
   * What was tried in vain: the type of the action that has tried it, or a name for `ToastService.takeBack`. The toast goes
   * once the same is tried again, so that no old refusal stands above a success.
   */
  about?: string
}
