/*
 * Defines selectors for the trading filters, the positions, the edits of orders and the switch for
 * small balances. Each group binds a reader to its key in the state and a record of defaults, then
 * asks that reader for one field per selector. A new field therefore needs its default in the
 * record as well as its selector.
 */
import type { SortDirection } from './collections'
import { createFieldReader } from './createFieldReader'
import type { OpenPositions } from './openPositions'

/** How the user sorts open orders and positions. */
export interface TradingFilters {
  readonly openOrdersSortBy: 'openTime' | 'asset' | 'distanceToMarket' | 'progress'
  readonly openOrdersSortByDirection: SortDirection
  /**
   * Fill progress is "orderFillProgress" here but "progress" as a sort key, so one value can't be
   * passed for the other.
   */
  readonly openOrdersDisplay: 'distanceToMarket' | 'orderFillProgress'
  readonly openPositionsSortBy: 'initialMargin' | 'asset' | 'pnl'
  readonly openPositionsSortByDirection: SortDirection
}

export const DEFAULT_TRADING_FILTERS: TradingFilters = Object.freeze({
  openOrdersSortBy: 'openTime',
  openOrdersSortByDirection: 'desc',
  openOrdersDisplay: 'distanceToMarket',
  openPositionsSortBy: 'initialMargin',
  openPositionsSortByDirection: 'desc',
})

const readTradingFilter = createFieldReader('tradingFilters', DEFAULT_TRADING_FILTERS)

export const spotOpenOrdersSortBySelector = readTradingFilter('openOrdersSortBy')
export const spotOpenOrdersSortDirectionSelector = readTradingFilter('openOrdersSortByDirection')
export const spotOpenOrdersDisplaySelector = readTradingFilter('openOrdersDisplay')
export const spotOpenPositionsSortBySelector = readTradingFilter('openPositionsSortBy')
export const spotOpenPositionsSortByDirectionSelector = readTradingFilter('openPositionsSortByDirection')

/** Null until they have loaded. */
interface LoadedPositions {
  openPositions: OpenPositions | null
  /** Those of a market summed up. */
  openBundledPositions: OpenPositions | null
}

/**
 * The type is given by hand, since the defaults alone would tell TypeScript only that both fields
 * are null.
 */
const readPositions = createFieldReader<LoadedPositions>('positions', {
  openPositions: null,
  openBundledPositions: null,
})

export const spotOpenPositionsSelector = readPositions('openPositions')
export const spotOpenBundledPositionsSelector = readPositions('openBundledPositions')

/**
 * An order without an entry reads as undefined at runtime, so check for that before using its
 * value.
 */
type ByOrder<Value> = Readonly<Record<string, Value>>

/** How the edits of open orders stand. */
export interface OrderEdits {
  /**
   * The entry itself is the mark: the type has no false, so an order that isn't being edited has
   * no key.
   */
  readonly editing: ByOrder<true>
  /** The order that has taken the place of the edited one. */
  readonly success: ByOrder<{ prevOrderId: string; orderId: string }>
  readonly errors: ByOrder<string>
}

/**
 * The freeze is shallow: the three inner records can still be changed at runtime, and only their
 * types forbid it. Replace them, as a write would alter this shared default.
 */
export const NO_ORDER_EDITS: OrderEdits = Object.freeze({ editing: {}, success: {}, errors: {} })

const readOrderEdits = createFieldReader('editOrder', NO_ORDER_EDITS)

export const editOrderEditingSelector = readOrderEdits('editing')
export const editOrderSuccessSelector = readOrderEdits('success')
export const editOrderErrorsSelector = readOrderEdits('errors')

/** Whether the lists show small balances too. */
export const showAllAssetsSelector = createFieldReader('balances', { showAllAssets: true as boolean })(
  'showAllAssets',
)
