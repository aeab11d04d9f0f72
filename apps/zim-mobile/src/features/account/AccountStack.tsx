import { useSelector } from 'react-redux'
import { placeToCome } from '@veltra/common-components/placeToCome'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { createStack } from '@veltra/navigation/createStack'
import { FullScreenLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { Slot } from '@veltra/navigation/slots'

const AccountScreen = lazyScreen(() => import('./screens/AccountScreen').then(m => m.AccountScreen))

const Security = () => <Slot name="SecurityScreen" />
const MarginTrading = () => <Slot name="MarginTradingStack" />

const AccountStack = createStack(Routes.Account, [
  [Routes.AccountMain, AccountScreen],
  [Routes.Support, placeToCome('Support')],
  [Routes.Settings, placeToCome('Settings')],
  [Routes.AccountDetails, placeToCome('Account details')],
  [Routes.Security, Security],
  [Routes.MarginTradingStack, MarginTrading],
  [Routes.AppCurrencySettings, placeToCome('Currency'), FullScreenLayout],
  [Routes.PushNotifications, placeToCome('Notifications')],
  [Routes.WebSocketDebugMessages, placeToCome('Messages')],
  [Routes.AutoEarnSettings, placeToCome('Auto earn')],
])

const WITHOUT_MARGIN_SETTINGS = [Routes.MarginTradingStack]

/** The screens of the account's tab. Only the newer rules for margin have settings. */
export const AccountStackComponent = () => (
  <AccountStack without={useSelector(isSMv2EnabledSelector) ? undefined : WITHOUT_MARGIN_SETTINGS} />
)
