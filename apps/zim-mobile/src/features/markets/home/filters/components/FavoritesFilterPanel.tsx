import { useSelector } from 'react-redux'
import { FilterPanel, SortByOption } from '@veltra/common-components/filter-panel'
import {
  favoritesProductFilterSelector,
  favoritesSortBySelector,
  favoritesTimePeriodFilterSelector,
} from '@veltra/market-data/assetsList/selectors'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import * as filters from '@veltra/market-data/homeFilters'
import { FAVORITES_SORT_BY, FAVORITES_WITH_FUTURES_SORT_BY } from '../sortKeys'
import { ProductsFilter } from './ProductsFilter'
import { QuoteCurrenciesFilter } from './QuoteCurrenciesFilter'
import { TimePeriodFilter } from './TimePeriodFilter'

const SPOT = ['all', 'spotOnly', 'marginOnly'] as const
const WITH_FUTURES = [...SPOT, 'futuresOnly'] as const

/** Favourites that may hold futures are offered only what futures have too. */
export const FavoritesFilterPanel = () => {
  const isRestricted = useSelector(isFuturesRestrictedSelector)
  return (
    <FilterPanel>
      <SortByOption
        sortByOptions={isRestricted ? FAVORITES_SORT_BY : FAVORITES_WITH_FUTURES_SORT_BY}
        sortBySelector={favoritesSortBySelector}
        sortByDirectionSelector={filters.favoritesSortByDirectionSelector}
        actionSortBy={filters.setFavoritesSortBy}
        actionSortByDirection={filters.setFavoritesSortByDirection}
      />
      <ProductsFilter
        products={isRestricted ? SPOT : WITH_FUTURES}
        selector={favoritesProductFilterSelector}
        action={filters.setFavoritesProductFilter}
      />
      {isRestricted && (
        <TimePeriodFilter
          selector={favoritesTimePeriodFilterSelector}
          action={filters.setFavoritesTimePeriodFilter}
        />
      )}
      <QuoteCurrenciesFilter
        selector={filters.favoritesQuoteCurrenciesSelector}
        action={filters.setFavoritesQuoteCurrencies}
      />
    </FilterPanel>
  )
}
