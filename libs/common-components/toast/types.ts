import type { NotificationProps as DrawnNotificationProps } from '@veltra/design/notification'

export interface NotificationProps extends Omit<DrawnNotificationProps, 'onPress'> {
  /** A tap runs it and closes the toast. */
  onPress?: () => void
  /** Runs once the toast is gone, however it closed. */
  onDismiss?: () => void
}
