import type { SpacingProps } from '@veltra/design/styleUtils'
import type { FuturesSortBy, SpotSortBy } from '@veltra/market-data/homeFilters/filters'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { getSymbolFromParts } from '@veltra/market-data/tickers/tickerList'

/** A market as rows name it: a pair by its exchange codes, a future by its symbol too. */
export interface Market {
  base: string
  quote: string
  instrument?: string
}

/** The symbol under which its live prices come. */
export const toTickerSymbol = ({ base, quote, instrument }: Market) =>
  getSymbolFromParts(instrument ? [instrument] : [base, quote])

export type MarketSortBy = SpotSortBy | FuturesSortBy

/** What a row takes beside its market. The spacing becomes part of what can be pressed. */
export interface MarketRowProps extends SpacingProps {
  /** Of the small chart, and of the change and the value of a pair. */
  period: TimePeriod
  /** Picks the value below the name. */
  sortBy?: MarketSortBy
  /** For a row that heads a panel. */
  disabled?: boolean
  /** False in a list that reports which of its rows are seen; only those are kept up to date then. */
  handlePolling?: boolean
  isLoadingSkeleton?: boolean
  showIcon?: boolean
}
