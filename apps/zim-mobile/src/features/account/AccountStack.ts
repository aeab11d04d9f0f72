import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import { FullScreenLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const AccountScreen = lazyScreen(() => import('./screens/AccountScreen').then(m => m.AccountScreen))

export const AccountStackComponent = createStack(Routes.Account, [
  [Routes.AccountMain, AccountScreen],
  [Routes.Support, placeToCome('Support')],
  [Routes.Settings, placeToCome('Settings')],
  [Routes.AccountDetails, placeToCome('Account details')],
  [Routes.Security, placeToCome('Security')],
  [Routes.MarginTradingStack, placeToCome('Margin trading')],
  [Routes.AppCurrencySettings, placeToCome('Currency'), FullScreenLayout],
  [Routes.PushNotifications, placeToCome('Notifications')],
  [Routes.WebSocketDebugMessages, placeToCome('Messages')],
  [Routes.AutoEarnSettings, placeToCome('Auto earn')],
])
