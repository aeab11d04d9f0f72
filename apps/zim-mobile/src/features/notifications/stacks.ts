import type { Feature } from '@veltra/navigation/Feature'
import { BasicModalLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { NotificationCenterStackComponent } from './center/NotificationCenterStack'

const CreateAlertPanel = lazyScreen(() =>
  import('./priceAlerts/screens/CreateAlertPanel').then(m => m.CreateAlertPanel),
)
const EnablePushNotificationsPanel = lazyScreen(() =>
  import('./enablePanel/EnablePushNotificationsPanel').then(m => m.EnablePushNotificationsPanel),
)
const PriceAlertsNavigator = lazyScreen(() =>
  import('./priceAlerts/screens/PriceAlertsNavigator').then(m => m.PriceAlertsNavigator),
)
const PushNotifications = lazyScreen(() =>
  import('./settings/screens/PushNotifications').then(m => m.PushNotifications),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.PushNotifications, PushNotifications]],
  modal: [[Routes.NotificationCenter, NotificationCenterStackComponent, BasicModalLayout]],
  root: [
    [Routes.PriceAlertsNavigatorFullScreen, PriceAlertsNavigator],
    [Routes.PriceAlertsNavigator, PriceAlertsNavigator, FullScreenLayout],
    [Routes.CreateAlertPanel, CreateAlertPanel, PanelLayout],
    [Routes.CreateAlertPanelInsideModal, CreateAlertPanel, PanelLayout],
    [Routes.EnablePushNotificationsPanel, EnablePushNotificationsPanel, PanelLayout],
  ],
}
