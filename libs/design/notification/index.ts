export { Notification, type NotificationProps } from './Notification'
export { NotificationCloseButton } from './NotificationCloseButton'
export { ANDROID_ABSOLUTE_BACKGROUND_COLOR_MAP, useNotificationStyles, type NotificationTone } from './styles'
