import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack, type StackScreen } from '@veltra/navigation/createStack'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

const FuturesFTUEStack = createStack(Routes.FuturesFTUE, [
  [Routes.FuturesGetStarted, placeToCome('Futures')],
  [Routes.FuturesLearnMore, placeToCome('About futures')],
  [Routes.FuturesFTUEDeepLink, placeToCome('Futures')],
])

/** Opened by name from anywhere, above the screen that the user sees. */
export const futuresRootScreens: readonly StackScreen[] = [
  [Routes.FuturesFTUE, FuturesFTUEStack, FullScreenLayout],
  [Routes.FuturesAcceptTermsAndConditionsPanel, placeToCome('Futures terms'), PanelLayout],
  [Routes.FuturesDepositFundsPanel, placeToCome('Deposit for futures'), PanelLayout],
  [Routes.FuturesTransferFundsPanel, placeToCome('Transfer for futures'), PanelLayout],
  [Routes.FuturesRestrictedPanel, placeToCome('Futures are restricted'), PanelLayout],
  [Routes.FuturesEditPositionPanel, placeToCome('Edit position'), FullScreenLayout],
  [Routes.FuturesMarketActionSheet, placeToCome('Futures market'), PanelLayout],
  [Routes.FuturesMarketActionSheetInModal, placeToCome('Futures market'), PanelLayout],
  [Routes.FuturesHistoricalOrderDetailModal, placeToCome('Futures order'), FullScreenLayout],
  [Routes.FuturesTradeHistoryDetailsModal, placeToCome('Futures trade'), FullScreenLayout],
  [Routes.FuturesOrderConfirmationModal, placeToCome('Futures order confirmation'), PanelLayout],
]
