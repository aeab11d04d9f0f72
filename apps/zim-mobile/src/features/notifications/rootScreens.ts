import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const notificationsRootScreens: readonly StackScreen[] = [
  [Routes.PriceAlertsNavigatorFullScreen, placeToCome('Price alerts')],
  [Routes.PriceAlertsNavigator, placeToCome('Price alerts'), FullScreenLayout],
  [Routes.CreateAlertPanel, placeToCome('Price alert'), PanelLayout],
  [Routes.CreateAlertPanelInsideModal, placeToCome('Price alert'), PanelLayout],
  [Routes.PushNotificationsPanel, placeToCome('Push notifications'), PanelLayout],
  [Routes.EnablePushNotificationsPanel, placeToCome('Push notifications'), PanelLayout],
]
