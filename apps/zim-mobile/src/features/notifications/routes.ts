import type { MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import { link } from '@veltra/navigation/Link'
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
    [Routes.PriceAlertsNavigator]: { isModal: boolean; tab?: 'active' | 'history' }
    [Routes.EnablePushNotificationsPanel]: { isBlocked: boolean }
  }
}

export const links = [
  link('goToNotificationCenter', Routes.NotificationCenter, { isPrivate: true }),
  link('goToNotifications', Routes.PushNotificationsPanel),
  link('goToPriceAlertModal', Routes.PriceAlertsNavigatorFullScreen, { isPrivate: true }),
  link('goToPriceAlertModal/:isModal', Routes.PriceAlertsNavigator, {
    isPrivate: true,
    parse: { isModal: (text: string) => text !== 'false' },
  }),
]
