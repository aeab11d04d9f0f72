import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import { registerScreens } from '@veltra/navigation/holders'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const NotificationCenterNavigator = lazyScreen(() =>
  import('./screens/NotificationCenterNavigator').then(m => m.NotificationCenterNavigator),
)

export const NotificationCenterStackComponent = createStack(Routes.NotificationCenter, [
  [Routes.NotificationCenterNavigator, NotificationCenterNavigator],
  [Routes.NotificationCenterUpdates, placeToCome('Updates')],
])
registerScreens(Routes.NotificationCenterNavigator, [
  [Routes.NotificationCenterNotificationsTab],
  [Routes.NotificationCenterAlertsTab],
])
