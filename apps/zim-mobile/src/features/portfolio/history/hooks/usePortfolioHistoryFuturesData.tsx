import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  fetchFuturesAccountLog,
  loadMoreFuturesAccountLog,
  setFuturesHistoryTypeFilter,
} from '@veltra/futures/history/actions'
import * as select from '@veltra/futures/history/selectors'
import type { AccountLogEntry } from '@veltra/futures/history/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ALL_ASSETS } from '@veltra/portfolio/ledger/selectors'
import { PortfolioHistoryFuturesItem } from '../components/PortfolioHistoryFuturesItem'
import type { HistoryTab } from '../historyTab'

const hasFailedSelector = (state: RootState) => getLoading(state, fetchFuturesAccountLog).hasFailed
const hasMoreFailedSelector = (state: RootState) => getLoading(state, loadMoreFuturesAccountLog).hasFailed

/** What has changed the balances of the futures wallet. */
export const usePortfolioHistoryFuturesData = (
  isSelected: boolean,
  assetId = ALL_ASSETS,
): HistoryTab<AccountLogEntry> => {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { logs, canLoadMore } = useParameterizedSelector(select.futuresAccountLogSelector, {
    assetName: assetId,
  })
  const isLoading = useSelector(select.isLoadingFuturesLog)
  const isLoadingMore = useSelector(select.isLoadingMoreFuturesLog)
  const hasFailed = useSelector(hasFailedSelector)
  const typeFilter = useSelector(select.futuresHistoryTypeFilterSelector)

  const isSeen = useIsFocused() && isSelected
  useEffect(() => {
    if (isSeen) dispatch(fetchFuturesAccountLog(assetId))
  }, [dispatch, isSeen, typeFilter, assetId])
  useUnmount(() => dispatch(setFuturesHistoryTypeFilter()))

  const openEntry = useConstCallback((entry: AccountLogEntry) => {
    trackEvent('Portfolio History Activity Selected', { type: entry.info, product: 'futures' })
    navigate(Routes.FuturesLedgerEntryDetail, entry)
  })
  const count = logs.length

  return {
    items: logs,
    isLoading,
    isLoadingMore,
    // A next page begins after the last entry, so that there has to be one.
    canLoadMore: isSelected && canLoadMore && count > 0,
    loadingFirstTime: canLoadMore && count === 0 && (isLoading || !hasFailed),
    hasFailed,
    hasMoreFailed: useSelector(hasMoreFailedSelector),
    isRefreshing: isLoading && count > 0,
    filterCount: useSelector(select.futuresHistoryFilterCountSelector),
    fetchData: () => dispatch(fetchFuturesAccountLog(assetId)),
    loadMore: () => {
      if (!isLoading && !isLoadingMore) dispatch(loadMoreFuturesAccountLog(assetId))
    },
    resetFilters: () => dispatch(setFuturesHistoryTypeFilter()),
    keyExtractor: ({ id }) => `portfolio-history-${id}`,
    renderItem: useCallback(
      ({ item, index }) => (
        <PortfolioHistoryFuturesItem
          item={item}
          onPress={openEntry}
          isFirst={index === 0}
          isLast={index === count - 1}
        />
      ),
      [openEntry, count],
    ),
  }
}
