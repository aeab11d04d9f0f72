import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const accountRootScreens: readonly StackScreen[] = [
  [Routes.AppLanguageSettings, placeToCome('Language')],
  [Routes.ThemeSettings, placeToCome('Theme')],
  [Routes.LegalDisclosuresCanada, placeToCome('Legal disclosures')],
  [Routes.AccountVerified, placeToCome('Account verified'), PanelLayout],
]
