import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { CardLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { AccountStackComponent } from './AccountStack'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Account, AccountStackComponent]],
  modal: [[Routes.FeesInfo, placeToCome('Fees'), CardLayout]],
  root: [
    [Routes.AppLanguageSettings, placeToCome('Language')],
    [Routes.ThemeSettings, placeToCome('Theme')],
    [Routes.LegalDisclosuresCanada, placeToCome('Legal disclosures')],
    [Routes.AccountVerified, placeToCome('Account verified'), PanelLayout],
  ],
}
