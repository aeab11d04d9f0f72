import type { Positions } from '@veltra/api/apiSlice/actions/openPositions'
import { toCome } from '@veltra/framework/toCome'
import type { SortDirection } from './collections'
import { createFieldReader } from './createFieldReader'

interface TradingFilters {
  openOrdersSortBy: 'openTime' | 'asset' | 'distanceToMarket' | 'progress'
  openOrdersSortByDirection: SortDirection
  openOrdersDisplay: 'distanceToMarket' | 'orderFillProgress'
  openPositionsSortBy: 'initialMargin' | 'asset' | 'pnl'
  openPositionsSortByDirection: SortDirection
}

const readTradingFilter = toCome(
  'The slice tradingFilters',
  createFieldReader<TradingFilters>('tradingFilters', {
    openOrdersSortBy: 'openTime',
    openOrdersSortByDirection: 'desc',
    openOrdersDisplay: 'distanceToMarket',
    openPositionsSortBy: 'initialMargin',
    openPositionsSortByDirection: 'desc',
  }),
)

export const spotOpenOrdersSortBySelector = readTradingFilter('openOrdersSortBy')
export const spotOpenOrdersSortDirectionSelector = readTradingFilter('openOrdersSortByDirection')
export const spotOpenOrdersDisplaySelector = readTradingFilter('openOrdersDisplay')
export const spotOpenPositionsSortBySelector = readTradingFilter('openPositionsSortBy')
export const spotOpenPositionsSortByDirectionSelector = readTradingFilter('openPositionsSortByDirection')

/** Null until they have loaded. */
interface OpenPositions {
  openPositions: Positions | null
  /** Those of a market summed up. */
  openBundledPositions: Positions | null
}

const readPositions = toCome(
  'The slice positions',
  createFieldReader<OpenPositions>('positions', { openPositions: null, openBundledPositions: null }),
)

export const spotOpenPositionsSelector = readPositions('openPositions')
export const spotOpenBundledPositionsSelector = readPositions('openBundledPositions')

type ByOrder<Value> = Readonly<Record<string, Value>>

interface OrderEdits {
  editing: ByOrder<true>
  /** The order that has taken the place of the edited one. */
  success: ByOrder<{ prevOrderId: string; orderId: string }>
  errors: ByOrder<string>
}

const readOrderEdits = toCome(
  'The slice editOrder',
  createFieldReader<OrderEdits>('editOrder', { editing: {}, success: {}, errors: {} }),
)

export const editOrderEditingSelector = readOrderEdits('editing')
export const editOrderSuccessSelector = readOrderEdits('success')
export const editOrderErrorsSelector = readOrderEdits('errors')

/** Whether the lists show small balances too. */
export const showAllAssetsSelector = toCome(
  'The slice balances',
  createFieldReader('balances', { showAllAssets: true as boolean }),
)('showAllAssets')
