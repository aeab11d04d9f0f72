import { useEffect, useRef } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { nowUnix } from '@veltra/app-shared/utils/time'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { fetchTransferStatuses } from '@veltra/portfolio/balances/actions'
import { fetchLedgerEntries, type LedgerFilters } from '@veltra/portfolio/ledger/actions'
import {
  ledgerEntriesAssetFilterSelector,
  ledgerEntriesSelector,
  ledgerEntriesTypeFilterSelector,
} from '@veltra/portfolio/ledger/selectors'

export const isLedgerLoadingSelector = createLoadingSelector(fetchLedgerEntries)

/** What the history shows now; that of one asset knows no other. */
export const getLedgerFilters = (state: RootState, assetId?: string): LedgerFilters => ({
  type: ledgerEntriesTypeFilterSelector(state),
  asset: assetId ? [assetId] : (ledgerEntriesAssetFilterSelector(state) ?? EMPTY_ARRAY),
})

/** Has the ledger loaded when the history opens, and again with each change of its filters. */
export const useSpotHistoryFiltersDataLoading = (assetId?: string) => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()

  const isFuturesRestricted = useSelector(isFuturesRestrictedSelector)
  useEffect(() => {
    if (!isFuturesRestricted) dispatch(fetchTransferStatuses('futures'))
  }, [dispatch, isFuturesRestricted])

  const type = useSelector(ledgerEntriesTypeFilterSelector)
  const assets = useSelector(ledgerEntriesAssetFilterSelector)
  const entries = useSelector(ledgerEntriesSelector)
  const last = useRef<{ type: string; assets: typeof assets; entries: typeof entries }>(undefined)

  const isLoadDue = () => {
    if (!last.current) {
      // Somebody may have chosen the assets, or held the entries of others, before this screen opened.
      if (assetId || assets?.length) return true
      return Object.keys(entries).length === 0 && !isLedgerLoadingSelector(getState())
    }
    // The filters of an answer come together with its entries.
    if (last.current.entries !== entries) return false
    return last.current.type !== type || (!assetId && last.current.assets !== assets)
  }
  const loadIfDue = useEffectEvent(() => {
    const isDue = isLoadDue()
    last.current = { type, assets, entries }
    if (!isDue) return
    const end = String(Math.ceil(nowUnix()))
    dispatch(
      fetchLedgerEntries({
        isPullToRefresh: false,
        params: { ...getLedgerFilters(getState(), assetId), end },
      }),
    )
  })
  useEffect(() => loadIfDue(), [type, assets, entries])
}
