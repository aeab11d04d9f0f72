import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links = [
  link('goToNotificationCenter', Routes.NotificationCenter, { isPrivate: true }),
  link('goToNotifications', Routes.PushNotifications),
  link('goToPriceAlertModal', Routes.PriceAlertsNavigatorFullScreen, { isPrivate: true }),
  link('goToPriceAlertModal/:isModal', Routes.PriceAlertsNavigator, {
    isPrivate: true,
    isPanel: true,
    parse: { isModal: (text: string) => text !== 'false' },
  }),
]
