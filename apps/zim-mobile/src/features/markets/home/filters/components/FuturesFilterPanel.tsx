import { FilterPanel, SortByOption } from '@veltra/common-components/filter-panel'
import * as filters from '@veltra/market-data/homeFilters'
import { FUTURES_SORT_BY } from '../sortKeys'
import { MaturityFilter } from './MaturityFilter'

export const FuturesFilterPanel = () => (
  <FilterPanel>
    <SortByOption
      sortByOptions={FUTURES_SORT_BY}
      sortBySelector={filters.futuresSortBySelector}
      sortByDirectionSelector={filters.futuresSortByDirectionSelector}
      actionSortBy={filters.setFuturesSortBy}
      actionSortByDirection={filters.setFuturesSortByDirection}
    />
    <MaturityFilter />
  </FilterPanel>
)
