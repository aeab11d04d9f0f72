import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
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
  const hasFailed = useSelector(hasFailedSelector)
  const typeFilter = useSelector(select.futuresHistoryTypeFilterSelector)

  const isEmpty = logs.length === 0
  // The panel of its filters covers the list, which shows each choice at once.
  const isDue = useIsFocused() || (isEmpty && canLoadMore)
  useEffect(() => {
    if (isSelected && isDue) dispatch(fetchFuturesAccountLog(assetId))
  }, [dispatch, isSelected, isDue, typeFilter, assetId])
  useUnmount(() => dispatch(setFuturesHistoryTypeFilter()))

  const openEntry = useConstCallback((entry: AccountLogEntry) => {
    trackEvent('Portfolio History Activity Selected', { type: entry.info, product: 'futures' })
    navigate(Routes.FuturesLedgerEntryDetail, entry)
  })

  return {
    items: logs,
    isAwaited: isEmpty && (isLoading || (canLoadMore && !hasFailed)),
    hasFailed,
    isRefreshing: isLoading && !isEmpty,
    fetchData: () => dispatch(fetchFuturesAccountLog(assetId)),
    loadMore: canLoadMore ? loadMoreFuturesAccountLog(assetId) : undefined,
    resetFilters: () => dispatch(setFuturesHistoryTypeFilter()),
    filterCount: useSelector(select.futuresHistoryFilterCountSelector),
    renderItem: (item, place) => <PortfolioHistoryFuturesItem item={item} onPress={openEntry} {...place} />,
  }
}
