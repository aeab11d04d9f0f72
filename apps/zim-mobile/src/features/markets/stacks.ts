import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'
import { HomeScreen } from './home/screens/HomeScreen'

const MarketDetails = lazyScreen(() =>
  import('./details/screens/MarketDetails').then(module => module.MarketDetails),
)
const AssetPairFullChart = lazyScreen(() =>
  import('./details/screens/AssetPairFullChart').then(module => module.AssetPairFullChart),
)
const MarketsSearch = lazyScreen(() =>
  import('./search/screens/MarketsSearch').then(module => module.MarketsSearch),
)
const HomeFilterPanel = lazyScreen(() =>
  import('./home/screens/HomeFilterPanel').then(module => module.HomeFilterPanel),
)
const MarketMenu = lazyScreen(() => import('./home/screens/MarketMenu').then(module => module.MarketMenu))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Markets, createStack(Routes.Markets, [[Routes.MarketsNavigation, HomeScreen]])]],
  modal: [
    [Routes.AssetPairDetails, MarketDetails],
    [Routes.AssetPairFullChart, AssetPairFullChart, { orientation: 'landscape' }],
  ],
  root: [
    [Routes.MarketsSearch, MarketsSearch, FullScreenLayout],
    [Routes.HomeFilterPanel, HomeFilterPanel, PanelLayout],
    [Routes.AssetPairActionSheet, MarketMenu, PanelLayout],
    [Routes.AssetPairActionSheetInModal, MarketMenu, PanelLayout],
  ],
}
