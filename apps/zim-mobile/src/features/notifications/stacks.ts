import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { BasicModalLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const CreateAlertPanel = lazyScreen(() =>
  import('./priceAlerts/screens/CreateAlertPanel').then(m => m.CreateAlertPanel),
)
const PriceAlertsNavigator = lazyScreen(() =>
  import('./priceAlerts/screens/PriceAlertsNavigator').then(m => m.PriceAlertsNavigator),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.PushNotifications, placeToCome('Notifications')]],
  modal: [[Routes.NotificationCenter, placeToCome('Notifications'), BasicModalLayout]],
  root: [
    [Routes.PriceAlertsNavigatorFullScreen, PriceAlertsNavigator],
    [Routes.PriceAlertsNavigator, PriceAlertsNavigator, FullScreenLayout],
    [Routes.CreateAlertPanel, CreateAlertPanel, PanelLayout],
    [Routes.CreateAlertPanelInsideModal, CreateAlertPanel, PanelLayout],
    [Routes.EnablePushNotificationsPanel, placeToCome('Push notifications'), PanelLayout],
  ],
}
