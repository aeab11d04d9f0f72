import { createStack } from '@veltra/navigation/createStack'
import { registerScreens } from '@veltra/navigation/holders'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const NotificationCenterNavigator = lazyScreen(() =>
  import('./screens/NotificationCenterNavigator').then(m => m.NotificationCenterNavigator),
)
const NotificationCenterUpdates = lazyScreen(() =>
  import('./screens/NotificationCenterUpdates').then(m => m.NotificationCenterUpdates),
)

export const NotificationCenterStackComponent = createStack(Routes.NotificationCenter, [
  [Routes.NotificationCenterNavigator, NotificationCenterNavigator],
  [Routes.NotificationCenterUpdates, NotificationCenterUpdates],
])
registerScreens(Routes.NotificationCenterNavigator, [
  [Routes.NotificationCenterNotificationsTab],
  [Routes.NotificationCenterAlertsTab],
])
