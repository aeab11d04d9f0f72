import { createReducer, storePayload } from '@veltra/framework/createReducer'
import { createMigrate, persistReducer } from '@veltra/framework/persist'
import * as actions from './actions'
import { DEFAULT_TRADING_FILTERS, type TradingFilters } from './state'

const reducer = createReducer<TradingFilters>(DEFAULT_TRADING_FILTERS, on => [
  on(actions.setOpenOrdersSortBy, (state, { payload }) => ({ ...state, openOrdersSortBy: payload.sortBy })),
  on(actions.setOpenOrdersSortByDirection, (state, { payload }) => ({
    ...state,
    openOrdersSortByDirection: payload.sortByDirection,
  })),
  on(actions.setOpenOrdersDisplay, storePayload),
  on(actions.setOpenPositionsSortBy, (state, { payload }) => ({
    ...state,
    openPositionsSortBy: payload.sortBy,
  })),
  on(actions.setOpenPositionsSortByDirection, (state, { payload }) => ({
    ...state,
    openPositionsSortByDirection: payload.sortByDirection,
  })),
])

/** The fill used to be the default; who never chose it gets the distance to the market. */
const showDistance = (state: Partial<TradingFilters>): Partial<TradingFilters> =>
  state.openOrdersDisplay === 'orderFillProgress'
    ? { ...state, openOrdersDisplay: 'distanceToMarket' }
    : state

export const migrateTradingFilters = createMigrate({ 1: showDistance as never })

export const tradingFiltersReducer = persistReducer<TradingFilters>(
  {
    key: 'TradingFiltersReducer',
    whitelist: [
      'openOrdersSortBy',
      'openOrdersSortByDirection',
      'openOrdersDisplay',
      'openPositionsSortBy',
      'openPositionsSortByDirection',
    ],
    version: 1,
    migrate: migrateTradingFilters,
  },
  reducer,
)
