import type { Routes } from '@veltra/navigation/Routes'

/** The screens of orders that rows and buttons of any feature open. */
declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.HistoricalOrderDetailModal]: { orderId: string }
    [Routes.HistoryNavigator]: { tab?: HistoryTab } | undefined
  }
}

export type HistoryTab = 'orders' | 'positions' | 'trades'
