import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

interface CreateAlertParams {
  /** Both exchange codes with a slash: "XBT/USD". */
  initialAsset: string
  initialPredicate: MarketAlertTrigger['condition']['predicate']
  /** The live price, when absent. */
  initialPrice?: string
  /** The symbol of a future. */
  instrument?: string
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.CreateAlertPanel]: CreateAlertParams
    [Routes.PriceAlertsNavigator]: { isModal: boolean; tab: 'active' | 'triggered' }
    [Routes.EnablePushNotificationsPanel]: { isBlocked: boolean }
  }
}

export const links: readonly Link[] = [
  { path: 'goToNotificationCenter', to: Routes.NotificationCenter, isPrivate: true },
  { path: 'goToNotifications', to: Routes.PushNotificationsPanel },
  { path: 'goToPriceAlertModal', to: Routes.PriceAlertsNavigatorFullScreen, isPrivate: true },
  { path: 'goToPriceAlertModal/:isModal', to: Routes.PriceAlertsNavigator, isPrivate: true },
]
