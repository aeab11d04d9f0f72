import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import type { HomeTimePeriod, SpotSortBy } from '@veltra/market-data/homeFilters/filters'

/** What a tab of the home screen shows. */
export interface HomeTabData {
  /** Filtered and in order. */
  assetPairs: readonly MarketRow[]
  /** There is nothing to show at all, whatever the filters say. */
  hasNoData: boolean
  /** The filters leave nothing. */
  hasNoResults: boolean
  onClearSettings: () => void
  period: HomeTimePeriod
  sortBy: SpotSortBy
}
