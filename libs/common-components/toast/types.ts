import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'

export interface NotificationProps {
  title?: string
  text?: string
  tone?: 'primary' | 'neutral' | 'positive' | 'negative' | 'warning' | 'info'
  /** In place of the tone's own. */
  icon?: IconComponent
  /** A tap runs it and closes the toast. */
  onPress?: () => void
  /** Runs once the toast is gone, however it closed. */
  onDismiss?: () => void
}
