import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const ExpirationDatePanel = lazyScreen(() =>
  import('./ticket/panels/ExpirationDatePanel').then(m => m.ExpirationDatePanel),
)
const MarginTermsPanel = lazyScreen(() =>
  import('./ticket/panels/MarginTermsPanel').then(m => m.MarginTermsPanel),
)
const AvailableToTradePanel = lazyScreen(() =>
  import('./ticket/panels/AvailableToTradePanel').then(m => m.AvailableToTradePanel),
)
const ProjectedStatePanel = lazyScreen(() =>
  import('./ticket/panels/ProjectedStatePanel').then(m => m.ProjectedStatePanel),
)
const OrderConfirmationPanel = lazyScreen(() =>
  import('./ticket/review/OrderConfirmationPanel').then(m => m.OrderConfirmationPanel),
)
const OrderSuitabilityLimitExceededPanel = lazyScreen(() =>
  import('./ticket/review/OrderSuitabilityLimitExceededPanel').then(
    m => m.OrderSuitabilityLimitExceededPanel,
  ),
)
const FuturesOrderConfirmation = lazyScreen(() =>
  import('./futures/review/FuturesOrderConfirmation').then(m => m.FuturesOrderConfirmation),
)
const TradingActivityNavigator = lazyScreen(() =>
  import('./activity/navigator/screens/TradingActivityNavigator').then(m => m.TradingActivityNavigator),
)
const OpenOrdersModal = lazyScreen(() =>
  import('./activity/openOrders/screens/OpenOrdersModal').then(m => m.OpenOrdersModal),
)
const OpenOrdersFilterPanel = lazyScreen(() =>
  import('./activity/openOrders/screens/OpenOrdersFilterPanel').then(m => m.OpenOrdersFilterPanel),
)
const HistoryNavigator = lazyScreen(() =>
  import('./activity/history/screens/HistoryNavigator').then(m => m.HistoryNavigator),
)
const OpenOrderDetailNavigator = lazyScreen(() =>
  import('./activity/detail/screens/OpenOrderDetailNavigator').then(m => m.OpenOrderDetailNavigator),
)
const HistoricalOrderDetailModal = lazyScreen(() =>
  import('./activity/detail/screens/HistoricalOrderDetailModal').then(m => m.HistoricalOrderDetailModal),
)
const DeepLinkHistoricalOrderDetail = lazyScreen(() =>
  import('./activity/detail/screens/DeepLinkHistoricalOrderDetail').then(
    m => m.DeepLinkHistoricalOrderDetail,
  ),
)
const HistoricalPositionDetailModal = lazyScreen(() =>
  import('./activity/detail/screens/HistoricalPositionDetailModal').then(
    m => m.HistoricalPositionDetailModal,
  ),
)
const TradeHistoryDetailsScreen = lazyScreen(() =>
  import('./activity/detail/screens/TradeHistoryDetailsScreen').then(m => m.TradeHistoryDetailsScreen),
)
const FuturesTradeHistoryDetailsScreen = lazyScreen(() =>
  import('./activity/detail/screens/FuturesTradeHistoryDetailsScreen').then(
    m => m.FuturesTradeHistoryDetailsScreen,
  ),
)
const OrderMenu = lazyScreen(() => import('./activity/menus/OrderMenu').then(m => m.OrderMenu))
const PositionsMenu = lazyScreen(() => import('./activity/menus/PositionsMenu').then(m => m.PositionsMenu))

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  tabs: [[Routes.Trades, TradingActivityNavigator]],
  // Who looks at a market from here comes back.
  modal: [[Routes.HistoryNavigator, HistoryNavigator]],
  root: [
    [Routes.OpenOrdersModal, OpenOrdersModal, FullScreenLayout],
    [Routes.OpenOrderDetailModal, OpenOrderDetailNavigator, FullScreenLayout],
    [Routes.OpenOrdersFilterPanel, OpenOrdersFilterPanel, PanelLayout],
    [Routes.ExpirationDatePanel, ExpirationDatePanel, PanelLayout],
    [Routes.MarginTermsPanel, MarginTermsPanel, PanelLayout],
    [Routes.AvailableToTradePanel, AvailableToTradePanel, PanelLayout],
    [Routes.ProjectedStatePanel, ProjectedStatePanel, PanelLayout],
    [Routes.OrderActionSheet, OrderMenu, PanelLayout],
    [Routes.OrderConfirmation, OrderConfirmationPanel, PanelLayout],
    [Routes.OrderConfirmationModal, OrderConfirmationPanel, PanelLayout],
    [Routes.FuturesOrderConfirmation, FuturesOrderConfirmation, PanelLayout],
    [Routes.FuturesOrderConfirmationModal, FuturesOrderConfirmation, PanelLayout],
    [Routes.OrderSuitabilityLimitExceededPanel, OrderSuitabilityLimitExceededPanel, PanelLayout],
    [Routes.DeepLinkHistoricalOrderDetail, DeepLinkHistoricalOrderDetail, FullScreenLayout],
    [Routes.HistoricalOrderDetailModal, HistoricalOrderDetailModal, FullScreenLayout],
    [Routes.TradeHistoryDetailsModal, TradeHistoryDetailsScreen, FullScreenLayout],
    [Routes.FuturesTradeHistoryDetailsModal, FuturesTradeHistoryDetailsScreen, FullScreenLayout],
    [Routes.HistoricalPositionDetailModal, HistoricalPositionDetailModal, FullScreenLayout],
    [Routes.PositionActionSheet, PositionsMenu, PanelLayout],
  ],
}
