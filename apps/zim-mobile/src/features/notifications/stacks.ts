import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { BasicModalLayout, FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.PushNotifications, placeToCome('Notifications')]],
  modal: [[Routes.NotificationCenter, placeToCome('Notifications'), BasicModalLayout]],
  root: [
    [Routes.PriceAlertsNavigatorFullScreen, placeToCome('Price alerts')],
    [Routes.PriceAlertsNavigator, placeToCome('Price alerts'), FullScreenLayout],
    [Routes.CreateAlertPanel, placeToCome('Price alert'), PanelLayout],
    [Routes.CreateAlertPanelInsideModal, placeToCome('Price alert'), PanelLayout],
    [Routes.EnablePushNotificationsPanel, placeToCome('Push notifications'), PanelLayout],
  ],
}
