import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice/selectors'
import { isInitialAssetPairsSetSelector } from '@veltra/app-shared/appState/selectors'
import {
  isPreparingAssetPairsOrderSelector,
  isPreparingBookmarkedAssetPairsOrderSelector,
} from '@veltra/market-data/assetsList/reducer'
import { assetPairsIsEmptySelector } from '@veltra/market-data/assetsList/selectors'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import type { HomeTabData } from '../HomeTabData'
import { useFavoritesTab } from './useFavoritesTab'
import { useFuturesTab } from './useFuturesTab'
import { useMarketsFailure } from './useMarketsFailure'
import { useSpotMarginTab } from './useSpotMarginTab'

/** A page of the list, and what each press on "load more" adds to it. */
export const PAGINATION_OFFSET = 50

/** Stands in the place of rows. */
export type HomeNoticeKind = 'failed' | 'loadingItems' | 'emptyFavorites' | 'noResults'

/** Whether the rows are about to be others, so that all show as loading. */
const useIsChangingData = (tab: HomeTabId, { hasNoData, sortBy }: HomeTabData) => {
  const hasTickers = useSelector(tickersHasBeenInitialized)
  const areFavoritesSet = useSelector(isInitialAssetPairsSetSelector)
  const isPreparingFavorites = useSelector(isPreparingBookmarkedAssetPairsOrderSelector)
  const isPreparingPairs = useSelector(isPreparingAssetPairsOrderSelector)
  const isSortedByTickers = sortBy === 'last24HrChange' || sortBy === 'price'
  return {
    Favorites: !areFavoritesSet || isPreparingFavorites || (isSortedByTickers && !hasTickers),
    SpotMargin: !areFavoritesSet || isPreparingPairs || hasNoData,
    Futures: hasNoData,
  }[tab]
}

/** What the home screen lists in the selected tab, up to the given page. */
export const useHomeList = (tab: HomeTabId, page: number) => {
  const tabs = {
    Favorites: useFavoritesTab(),
    SpotMargin: useSpotMarginTab(),
    Futures: useFuturesTab(tab === 'Futures'),
  }
  const data = tabs[tab]
  const { assetPairs, hasNoResults } = data
  const isChangingData = useIsChangingData(tab, data)
  const areFavoritesSet = useSelector(isInitialAssetPairsSetSelector)
  const hasTickers = useSelector(tickersHasBeenInitialized)
  const hasNoPairs = useSelector(assetPairsIsEmptySelector)
  const { hasFailed, retry } = useMarketsFailure(tab)

  const count = (page + 1) * PAGINATION_OFFSET
  const rows = useMemo(() => assetPairs.slice(0, count), [assetPairs, count])

  const getNotice = (): HomeNoticeKind | undefined => {
    // Rows that are back from the device say nothing without a price.
    if (hasFailed && (isChangingData || !hasTickers)) return 'failed'
    if (rows.length > 0) return undefined
    if (tab === 'Futures') return hasNoResults ? 'noResults' : 'loadingItems'
    // Favourites are known by their names alone before the pairs are there, and have no rows.
    if (hasNoPairs || !areFavoritesSet) return 'loadingItems'
    return hasNoResults ? 'noResults' : 'emptyFavorites'
  }

  const notice = getNotice()
  return {
    ...data,
    rows,
    notice,
    retry,
    isChangingData,
    hasMore: !notice && assetPairs.length > count,
  }
}
