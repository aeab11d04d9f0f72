import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.EnablePushNotificationsPanel]: { isBlocked: boolean }
  }
}

export const links: readonly Link[] = [
  { path: 'goToNotificationCenter', to: Routes.NotificationCenter, isPrivate: true },
  { path: 'goToNotifications', to: Routes.PushNotificationsPanel },
  { path: 'goToPriceAlertModal', to: Routes.PriceAlertsNavigatorFullScreen, isPrivate: true },
  { path: 'goToPriceAlertModal/:isModal', to: Routes.PriceAlertsNavigator, isPrivate: true },
]
