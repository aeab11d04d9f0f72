import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'
import { HomeScreen } from './screens/HomeScreen'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Markets, createStack(Routes.Markets, [[Routes.MarketsNavigation, HomeScreen]])]],
  modal: [
    [Routes.AssetPairDetails, placeToCome('Market')],
    [Routes.AssetPairFullChart, placeToCome('Chart'), { orientation: 'landscape' }],
  ],
  root: [
    [Routes.MarketsSearch, placeToCome('Search'), FullScreenLayout],
    [Routes.HomeFilterPanel, placeToCome('Filter markets'), PanelLayout],
    [Routes.AssetPairActionSheet, placeToCome('Market'), PanelLayout],
    [Routes.AssetPairActionSheetInModal, placeToCome('Market'), PanelLayout],
  ],
}
