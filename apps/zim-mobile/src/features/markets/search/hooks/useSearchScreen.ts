import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { bookmarkedSymbolsByNameSelector } from '@veltra/market-data/assetsList/selectors'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { TradeType } from '@veltra/market-data/tickers/Ticker'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { lastNRecentSearchMarketsSelector } from '../../home/state/recentMarkets'
import { MAX_RECENT_COUNT_ITEMS } from '../constants'
import type { SearchRecord } from '../state/searchIds'
import { useMarketsSearch } from './useMarketsSearch'
import { usePopularMarkets } from './usePopularMarkets'
import { useSearchRecords } from './useSearchRecords'
import { useSearchRenderContentType } from './useSearchRenderContentType'

/** Leaves the markets of one tab. The favourites follow the stars that are pressed meanwhile. */
const useTabFilter = (tab?: HomeTabId) => {
  const favorites = useSelector(bookmarkedSymbolsByNameSelector)
  return useMemo(() => {
    if (!tab) return undefined
    const belongs = {
      Favorites: ({ assetPairId }: SearchRecord) => assetPairId in favorites,
      SpotMargin: ({ tradeType }: SearchRecord) => tradeType === TradeType.Spot,
      Futures: ({ tradeType }: SearchRecord) => tradeType === TradeType.Futures,
    }[tab]
    return (found: readonly SearchRecord[]) => found.filter(belongs)
  }, [tab, favorites])
}

/** All that the search screen shows. */
export const useSearchScreen = () => {
  const { forcePopularMarkets = false } = useParams<Routes.MarketsSearch>()
  const [selectedTabId, setSelectedTab] = useState<HomeTabId>()
  const recentMarkets = useSelectorSnapshot(lastNRecentSearchMarketsSelector, {
    amount: MAX_RECENT_COUNT_ITEMS,
  })
  const records = useSearchRecords()
  const popularMarkets = usePopularMarkets(records)
  const { data, ...search } = useMarketsSearch(records, useTabFilter(selectedTabId))

  const contentType = useSearchRenderContentType({
    dataLength: data.length,
    inputSearchLength: search.inputSearch.length,
    searchLength: search.search.length,
    recentSearchMarketsLength: recentMarkets.length,
    forcePopularMarkets,
  })
  const rows = { searchList: data, emptyState: data, popularMarkets, recentSearches: recentMarkets }[
    contentType
  ]
  return { ...search, contentType, rows, selectedTabId, setSelectedTab }
}
