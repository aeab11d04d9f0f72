import { createAction } from '@veltra/framework/createAction'
import type { TradingFilters } from './state'

export const setOpenOrdersSortBy = createAction(
  'TRADING_FILTERS/OPEN_ORDERS/SORT_BY',
  (sortBy: TradingFilters['openOrdersSortBy']) => ({ sortBy }),
)
export const setOpenOrdersSortByDirection = createAction(
  'TRADING_FILTERS/OPEN_ORDERS/SORT_BY_DIRECTION',
  (sortByDirection: TradingFilters['openOrdersSortByDirection']) => ({ sortByDirection }),
)
export const setOpenOrdersDisplay = createAction(
  'TRADING_FILTERS/OPEN_ORDERS/DISPLAY_FILTER',
  (openOrdersDisplay: TradingFilters['openOrdersDisplay']) => ({ openOrdersDisplay }),
)
export const setOpenPositionsSortBy = createAction(
  'TRADING_FILTERS/OPEN_POSITIONS/SORT_BY',
  (sortBy: TradingFilters['openPositionsSortBy']) => ({ sortBy }),
)
export const setOpenPositionsSortByDirection = createAction(
  'TRADING_FILTERS/OPEN_POSITIONS/SORT_BY_DIRECTION',
  (sortByDirection: TradingFilters['openPositionsSortByDirection']) => ({ sortByDirection }),
)
