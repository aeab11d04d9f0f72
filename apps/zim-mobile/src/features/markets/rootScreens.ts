import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const marketsRootScreens: readonly StackScreen[] = [
  [Routes.MarketsSearch, placeToCome('Search'), FullScreenLayout],
  [Routes.HomeFilterPanel, placeToCome('Filter markets'), PanelLayout],
  [Routes.AssetPairActionSheet, placeToCome('Market'), PanelLayout],
  [Routes.AssetPairActionSheetInModal, placeToCome('Market'), PanelLayout],
]
