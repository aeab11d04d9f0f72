import { isEqual } from 'es-toolkit/predicate'
import { useDispatch, useSelector } from 'react-redux'
import {
  bookmarkedAssetPairsIsEmptySelector,
  bookmarkedAssetPairsSelector,
  favoritesSortBySelector,
  favoritesTimePeriodFilterSelector,
} from '@veltra/market-data/assetsList/selectors'
import { resetFilters } from '@veltra/market-data/homeFilters/actions'
import type { HomeTabData } from '../HomeTabData'

export const useFavoritesTab = (): HomeTabData => {
  const dispatch = useDispatch()
  // They are often sorted anew, mostly into the order that they have.
  const assetPairs = useSelector(bookmarkedAssetPairsSelector, isEqual)
  const hasNoData = useSelector(bookmarkedAssetPairsIsEmptySelector)
  return {
    assetPairs,
    hasNoData,
    hasNoResults: !hasNoData && assetPairs.length === 0,
    onClearSettings: () => void dispatch(resetFilters('Favorites')),
    period: useSelector(favoritesTimePeriodFilterSelector),
    sortBy: useSelector(favoritesSortBySelector),
  }
}
