import { isEqual } from 'es-toolkit/predicate'
import { useEffect } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { fetchTransferStatuses } from '@veltra/portfolio/balances/actions'
import * as ledger from '@veltra/portfolio/ledger/actions'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import {
  hasMoreLedgerEntriesSelector,
  ledgerEntriesAssetFilterSelector,
  ledgerEntriesTypeFilterSelector,
  ledgerFilterCountSelector,
} from '@veltra/portfolio/ledger/selectors'
import { PortfolioActivityRow } from '../components/PortfolioActivityRow'
import type { HistoryTab } from '../historyTab'
import { useActivities } from './useActivities'
import { useFollowTransfers } from './useFollowTransfers'
import { areFirstEntriesAwaitedSelector, isLedgerLoadingSelector, useLoadLedger } from './useLedgerOf'
import { useOpenLedgerEntry } from './useOpenLedgerEntry'

const hasFailedSelector = (state: RootState) => getLoading(state, ledger.fetchLedgerEntries).hasFailed

const PRODUCT = { product: 'spotMargin' }

/** What the history shows now; that of one asset knows no other. */
const useFilters = (assetId?: string): ledger.LedgerFilters => {
  const type = useSelector(ledgerEntriesTypeFilterSelector)
  const assets = useSelector(ledgerEntriesAssetFilterSelector) ?? EMPTY_ARRAY
  return { type, asset: assetId ? [assetId] : assets }
}

/** Nobody has chosen an asset who opens its history. The page of the asset, which shows the same, forgets it by itself. */
const useForgetAsset = (assetId?: string) => {
  const { dispatch, getState } = useStore<RootState>()
  useEffect(
    () => () => {
      const isLimited = isEqual(ledgerEntriesAssetFilterSelector(getState()), [assetId])
      if (isLimited && getCurrentRoute()?.name !== Routes.PortfolioAsset)
        dispatch(ledger.clearAllLedgerEntries())
    },
    [dispatch, getState, assetId],
  )
}

const useLoadTransferStatuses = () => {
  const dispatch = useDispatch()
  const isFuturesRestricted = useSelector(isFuturesRestrictedSelector)
  useEffect(() => {
    if (!isFuturesRestricted) dispatch(fetchTransferStatuses('futures'))
  }, [dispatch, isFuturesRestricted])
}

/** What has happened on the spot wallet and on margin. */
export const usePortfolioHistorySpotData = (assetId?: string): HistoryTab<LedgerEntry> => {
  const dispatch = useDispatch()
  const filters = useFilters(assetId)
  const loadLedger = useLoadLedger(filters, true)
  useForgetAsset(assetId)
  useFollowTransfers(loadLedger, assetId)
  useLoadTransferStatuses()
  const { depositStatusesFetch, withdrawalStatusesFetch } = useFundingStatusData(assetId)
  const isLoading = useSelector(isLedgerLoadingSelector)
  const hasMore = useSelector(hasMoreLedgerEntriesSelector)
  const isAwaited = useSelector(areFirstEntriesAwaitedSelector)
  const openEntry = useOpenLedgerEntry('Portfolio History Activity Selected', PRODUCT)

  return {
    items: useActivities(assetId),
    isAwaited,
    hasFailed: useSelector(hasFailedSelector),
    isRefreshing: isLoading || depositStatusesFetch.isLoading || withdrawalStatusesFetch.isLoading,
    fetchData: () => {
      depositStatusesFetch.fetch()
      withdrawalStatusesFetch.fetch()
      loadLedger()
    },
    // What is under way shows before the booked entries have come.
    loadMore: hasMore || isAwaited ? ledger.fetchMoreLedgerEntries(filters) : undefined,
    resetFilters: () => {
      dispatch(ledger.setLedgerTypeFilter('all'))
      dispatch(ledger.setLedgerAssetsFilter(assetId ? [assetId] : []))
    },
    filterCount: useParameterizedSelector(ledgerFilterCountSelector, { assetId }),
    renderItem: (item, place) => <PortfolioActivityRow transaction={item} onPress={openEntry} {...place} />,
  }
}
