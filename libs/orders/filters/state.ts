import type { PersistRecord } from '@veltra/framework/persist'
import type { SortDirection } from '@veltra/market-data/collections'

/** How the user sorts open orders and positions. */
export interface TradingFilters {
  readonly openOrdersSortBy: 'openTime' | 'asset' | 'distanceToMarket' | 'progress'
  readonly openOrdersSortByDirection: SortDirection
  readonly openOrdersDisplay: 'distanceToMarket' | 'orderFillProgress'
  readonly openPositionsSortBy: 'initialMargin' | 'asset' | 'pnl'
  readonly openPositionsSortByDirection: SortDirection
}

declare module '@veltra/framework/state' {
  interface RootState {
    tradingFilters: TradingFilters & PersistRecord
  }
}

export const DEFAULT_TRADING_FILTERS: TradingFilters = Object.freeze({
  openOrdersSortBy: 'openTime',
  openOrdersSortByDirection: 'desc',
  openOrdersDisplay: 'distanceToMarket',
  openPositionsSortBy: 'initialMargin',
  openPositionsSortByDirection: 'desc',
})
