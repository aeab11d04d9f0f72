import type { Routes } from '@veltra/navigation/Routes'

interface OpenOrderParams {
  orderId: string
  /** Shows the order that follows it, too. */
  hasConditionalOrder?: boolean
  /** Opens with the panel that edits it. */
  showEditOrderForm?: boolean
  isModal?: boolean
}

interface TradeParams {
  transactionId: string
  /** The symbol of a future. */
  instrument?: string
}

/** The screens of orders that rows and buttons of any feature open. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.OpenOrderDetailModal]: OpenOrderParams
    [Routes.OrderActionSheet]: { orderId: string }
    [Routes.PositionActionSheet]: { assetPairId: string; instrument?: string }
    [Routes.HistoricalOrderDetailModal]: { orderId: string }
    [Routes.FuturesHistoricalOrderDetailModal]: { orderId: string }
    [Routes.DeepLinkHistoricalOrderDetail]: { orderId: string }
    [Routes.HistoricalPositionDetailModal]: { positionId: string }
    [Routes.TradeHistoryDetailsModal]: TradeParams
    [Routes.FuturesTradeHistoryDetailsModal]: TradeParams
    [Routes.HistoryNavigator]: { tab?: HistoryTab } | undefined
  }
}

export type HistoryTab = 'orders' | 'positions' | 'trades' | 'futuresOrders' | 'futuresTrades'
