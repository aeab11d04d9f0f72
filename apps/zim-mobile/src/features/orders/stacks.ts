import { placeToCome } from '@veltra/common-components/placeToCome'
import { createStack } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { Routes } from '@veltra/navigation/Routes'

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Trades, createStack(Routes.Trades, [[Routes.Trades, placeToCome('Trades')]])]],
  modal: [
    [Routes.OrderConfirmation, placeToCome('Order confirmation'), PanelLayout],
    [Routes.ExpirationDatePanel, placeToCome('Expiration date'), PanelLayout],
    [Routes.MarginTermsPanel, placeToCome('Margin terms'), PanelLayout],
    [Routes.AvailableToTradePanel, placeToCome('Available to trade'), PanelLayout],
    [Routes.ProjectedStatePanel, placeToCome('Projected state'), PanelLayout],
    [Routes.DeepLinkHistoricalOrderDetail, placeToCome('Order'), FullScreenLayout],
  ],
  root: [
    [Routes.HistoryNavigator, placeToCome('History')],
    [Routes.OpenOrdersModal, placeToCome('Open orders'), FullScreenLayout],
    [Routes.OpenOrderDetailModal, placeToCome('Order'), FullScreenLayout],
    [Routes.OpenOrdersFilterPanel, placeToCome('Filter orders'), PanelLayout],
    [Routes.OrderActionSheet, placeToCome('Order'), PanelLayout],
    [Routes.OrderConfirmationModal, placeToCome('Order confirmation'), PanelLayout],
    [Routes.OrderSuitabilityLimitExceededPanel, placeToCome('Limit exceeded'), PanelLayout],
    [Routes.HistoricalOrderDetailModal, placeToCome('Closed order'), FullScreenLayout],
    [Routes.TradeHistoryDetailsModal, placeToCome('Trade'), FullScreenLayout],
  ],
}
