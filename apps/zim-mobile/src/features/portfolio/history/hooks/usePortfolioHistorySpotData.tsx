import { useCallback } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import * as ledger from '@veltra/portfolio/ledger/actions'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { hasMoreLedgerEntriesSelector, ledgerFilterCountSelector } from '@veltra/portfolio/ledger/selectors'
import { PortfolioActivityRow } from '../components/PortfolioActivityRow'
import type { HistoryTab } from '../historyTab'
import { useActivities } from './useActivities'
import { useOpenLedgerEntry } from './useOpenLedgerEntry'
import {
  getLedgerFilters,
  isLedgerLoadingSelector,
  useSpotHistoryFiltersDataLoading,
} from './useSpotHistoryFiltersDataLoading'

const isLoadingMoreSelector = createLoadingSelector(ledger.fetchMoreLedgerEntries)
const hasFailedSelector = (state: RootState) =>
  [ledger.fetchLedgerEntries, ledger.fetchMoreLedgerEntries].some(load => getLoading(state, load).hasFailed)

const PRODUCT = { product: 'spotMargin' }

const hasLoadedSelector = (state: RootState) => getLoading(state, ledger.fetchLedgerEntries).isDone

/** What has happened on the spot wallet and on margin. */
export const usePortfolioHistorySpotData = (assetId?: string): HistoryTab<LedgerEntry> => {
  useSpotHistoryFiltersDataLoading(assetId)
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const { depositStatusesFetch, withdrawalStatusesFetch } = useFundingStatusData(assetId)
  const items = useActivities(assetId)
  const isLoading = useSelector(isLedgerLoadingSelector)
  const isLoadingMore = useSelector(isLoadingMoreSelector)
  const hasMore = useSelector(hasMoreLedgerEntriesSelector)
  const openEntry = useOpenLedgerEntry('Portfolio History Activity Selected', PRODUCT)
  const hasFailed = useSelector(hasFailedSelector)
  const hasLoaded = useSelector(hasLoadedSelector)
  const count = items.length

  return {
    items,
    isLoading,
    isLoadingMore,
    canLoadMore: isLoadingMore || hasMore,
    loadingFirstTime: count === 0 && (isLoading || !(hasLoaded || hasFailed)),
    hasFailed,
    isRefreshing: isLoading || depositStatusesFetch.isLoading || withdrawalStatusesFetch.isLoading,
    filterCount: useParameterizedSelector(ledgerFilterCountSelector, { assetId }),
    fetchData: (isPullToRefresh = false) => {
      depositStatusesFetch.fetch()
      withdrawalStatusesFetch.fetch()
      dispatch(ledger.fetchLedgerEntries({ isPullToRefresh, params: getLedgerFilters(getState(), assetId) }))
    },
    loadMore: () => {
      if (!isLoading && !isLoadingMore) {
        dispatch(ledger.fetchMoreLedgerEntries(getLedgerFilters(getState(), assetId)))
      }
    },
    resetFilters: () => {
      dispatch(ledger.setLedgerTypeFilter('all'))
      dispatch(ledger.setLedgerAssetsFilter(assetId ? [assetId] : []))
    },
    keyExtractor: ({ id }) => `portfolio-history-${id}`,
    renderItem: useCallback(
      ({ item, index }) => (
        <PortfolioActivityRow
          transaction={item}
          onPress={openEntry}
          isFirst={index === 0}
          isLast={index === count - 1}
        />
      ),
      [count, openEntry],
    ),
  }
}
