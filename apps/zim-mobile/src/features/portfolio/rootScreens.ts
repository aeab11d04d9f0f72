import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const portfolioRootScreens: readonly StackScreen[] = [
  [Routes.PortfolioHistoryFiltersAsset, placeToCome('Filter by asset'), FullScreenLayout],
  [Routes.TransactionItemDetail, placeToCome('Pending transaction'), PanelLayout],
]
