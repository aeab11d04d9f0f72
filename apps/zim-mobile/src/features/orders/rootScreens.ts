import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** Opened by name from anywhere, above the screen that the user sees. */
export const ordersRootScreens: readonly StackScreen[] = [
  [Routes.HistoryNavigator, placeToCome('History')],
  [Routes.OpenOrdersModal, placeToCome('Open orders'), FullScreenLayout],
  [Routes.OpenOrderDetailModal, placeToCome('Order'), FullScreenLayout],
  [Routes.OpenOrdersFilterPanel, placeToCome('Filter orders'), PanelLayout],
  [Routes.OrderActionSheet, placeToCome('Order'), PanelLayout],
  [Routes.OrderConfirmationModal, placeToCome('Order confirmation'), PanelLayout],
  [Routes.OrderSuitabilityLimitExceededPanel, placeToCome('Limit exceeded'), PanelLayout],
  [Routes.HistoricalOrderDetailModal, placeToCome('Closed order'), FullScreenLayout],
  [Routes.TradeHistoryDetailsModal, placeToCome('Trade'), FullScreenLayout],
]
