import { FilterPanel, SortByOption } from '@veltra/common-components/filter-panel'
import * as filters from '@veltra/market-data/homeFilters'
import { SPOT_MARGIN_SORT_BY } from '../sortKeys'
import { ProductsFilter } from './ProductsFilter'
import { QuoteCurrenciesFilter } from './QuoteCurrenciesFilter'
import { TimePeriodFilter } from './TimePeriodFilter'

const PRODUCTS = ['all', 'spotOnly', 'marginOnly'] as const

export const SpotMarginFilterPanel = () => (
  <FilterPanel>
    <SortByOption
      sortByOptions={SPOT_MARGIN_SORT_BY}
      sortBySelector={filters.spotMarginSortBySelector}
      sortByDirectionSelector={filters.spotMarginSortByDirectionSelector}
      actionSortBy={filters.setSpotMarginSortBy}
      actionSortByDirection={filters.setSpotMarginSortByDirection}
    />
    <ProductsFilter
      products={PRODUCTS}
      selector={filters.spotMarginProductFilterSelector}
      action={filters.setSpotMarginProductFilter}
    />
    <TimePeriodFilter
      selector={filters.spotMarginTimePeriodFilterSelector}
      action={filters.setSpotMarginTimePeriodFilter}
    />
    <QuoteCurrenciesFilter
      selector={filters.spotMarginQuoteCurrenciesSelector}
      action={filters.setSpotMarginQuoteCurrencies}
    />
  </FilterPanel>
)
