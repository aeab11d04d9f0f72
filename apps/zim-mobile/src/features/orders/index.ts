import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { ordersFlags } from '@veltra/app-shared/flags/tables/orders'
export { loadTradesHistory } from './state/tradesHistory'
export { ordersRootScreens } from './rootScreens'

export const editOrderReducer = emptySliceReducer
export const spotCreateOrderReducer = emptySliceReducer
export const tradesHistoryReducer = emptySliceReducer
export const tradingFiltersReducer = emptySliceReducer

export const OrderConfirmationPanel = placeToCome('Order confirmation')
export const ExpirationDatePanel = placeToCome('Expiration date')
export const MarginTermsPanel = placeToCome('Margin terms')
export const AvailableToTradePanel = placeToCome('Available to trade')
export const ProjectedStatePanel = placeToCome('Projected state')
export const TradingActivityNavigator = placeToCome('Trades')
export const DeepLinkHistoricalOrderDetail = placeToCome('Order')
export { useOpenCreateTrade } from './hooks/useOpenCreateTrade'
