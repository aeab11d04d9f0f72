import { authenticatedSelector } from '@veltra/authentication/auth'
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
const ThemeSettings = lazyScreen(() => import('./settings/screens/ThemeSettings').then(m => m.ThemeSettings))
const LegalDisclosuresCanada = lazyScreen(() =>
  import('./settings/screens/LegalDisclosuresCanada').then(m => m.LegalDisclosuresCanada),
)
const GlsBlockInfoPanel = lazyScreen(() =>
  import('./settings/screens/GlsBlockInfoPanel').then(m => m.GlsBlockInfoPanel),
)
const AccountDetails = lazyScreen(() =>
  import('./details/screens/AccountDetails').then(m => m.AccountDetails),
)
const AccountVerifiedPanel = lazyScreen(() =>
  import('./verification/AccountVerifiedPanel').then(m => m.AccountVerifiedPanel),
)

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [
    [Routes.AccountMain, AccountScreen],
    [Routes.Settings, SettingsScreen],
    [Routes.AccountDetails, AccountDetails, undefined, authenticatedSelector],
  ],
  root: [
    [Routes.AppCurrencySettings, AppCurrencySettings, FullScreenLayout],
    [Routes.AppLanguageSettings, AppLanguageSettings, PanelLayout],
    [Routes.ThemeSettings, ThemeSettings, PanelLayout],
    [Routes.LegalDisclosuresCanada, LegalDisclosuresCanada, PanelLayout],
    [Routes.GlsBlockInfoPanel, GlsBlockInfoPanel, PanelLayout],
    [Routes.AccountVerified, AccountVerifiedPanel, PanelLayout],
  ],
}
