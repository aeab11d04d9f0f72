import { toCome } from '@veltra/framework/toCome'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import type { TradingFilters } from '@veltra/market-data/tradingState'

export interface OpenPositionsData {
  /** Those on margin, one a market, then those of futures; null until they have loaded. */
  readonly positions: readonly (OpenPosition | FuturesPosition)[] | null
  readonly sortBy: TradingFilters['openPositionsSortBy']
  readonly sortDirection: TradingFilters['openPositionsSortByDirection']
  /** The common names of what is traded. */
  readonly assets: readonly string[]
  /** The common name of the currency in which the app counts. */
  readonly appCurrency: string
}

/** Undefined until they are known. They are followed while the screen is focused. */
export const useOpenPositionsData = toCome(
  'The open positions, live',
  (_throttleMs = 1000): OpenPositionsData | undefined => undefined,
)
