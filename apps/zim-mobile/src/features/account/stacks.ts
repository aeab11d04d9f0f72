import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const AccountScreen = lazyScreen(() => import('./screens/AccountScreen').then(m => m.AccountScreen))

const SettingsScreen = lazyScreen(() =>
  import('./settings/screens/SettingsScreen').then(m => m.SettingsScreen),
)
const AppCurrencySettings = lazyScreen(() =>
  import('./settings/screens/AppCurrencySettings').then(m => m.AppCurrencySettings),
)
const AppLanguageSettings = lazyScreen(() =>
  import('./settings/screens/AppLanguageSettings').then(m => m.AppLanguageSettings),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [
    [Routes.AccountMain, AccountScreen],
    [Routes.Settings, SettingsScreen],
    [Routes.AccountDetails, placeToCome('Account details')],
    [Routes.AppCurrencySettings, AppCurrencySettings, FullScreenLayout],
    [Routes.WebSocketDebugMessages, placeToCome('Messages')],
  ],
  root: [
    [Routes.AppLanguageSettings, AppLanguageSettings, PanelLayout],
    [Routes.ThemeSettings, placeToCome('Theme')],
    [Routes.LegalDisclosuresCanada, placeToCome('Legal disclosures')],
    [Routes.AccountVerified, placeToCome('Account verified'), PanelLayout],
  ],
}
