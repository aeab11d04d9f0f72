import type { AlertId, MarketAlertTrigger } from '@veltra/api/operations/alertRecords'
import type { Routes } from '@veltra/navigation/Routes'

interface AlertPanelParams {
  /** Both exchange codes with a slash: "XBT/USD". */
  initialAsset?: string
  initialPredicate?: MarketAlertTrigger['condition']['predicate']
  /** The live price, when absent. */
  initialPrice?: string
  /** The symbol of a future. */
  instrument?: string
  /** The panel changes an alert in place of making one. */
  isEditting?: boolean
  alertToEditId?: AlertId
  navigateToNotificationCenterAlertsTab?: boolean
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.CreateAlertPanel]: AlertPanelParams | undefined
    [Routes.CreateAlertPanelInsideModal]: AlertPanelParams | undefined
    [Routes.PriceAlertsNavigator]: { isModal: boolean; tab?: 'active' | 'history' }
    [Routes.PriceAlertsNavigatorFullScreen]: { isModal?: boolean; tab?: 'active' | 'history' } | undefined
    [Routes.EnablePushNotificationsPanel]: { isBlocked: boolean }
  }
}
