import { placeToCome } from '@veltra/common-components/placeToCome'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  account: [[Routes.Support, placeToCome('Support')]],
  modal: [[Routes.InAppSupportWelcome, placeToCome('Support'), PanelLayout]],
  root: [
    [Routes.DynamicContentWhatsNew, placeToCome('What’s new'), FullScreenLayout],
    [Routes.AppRaterPanel, placeToCome('Rate the app'), PanelLayout],
  ],
}
