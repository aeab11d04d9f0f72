import { useIsFocused } from '@react-navigation/native'
import isEqual from 'fast-deep-equal'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useConstCallback } from '@veltra/design/hooks'
import type { RootState } from '@veltra/framework/state'
import { clearAllLedgerEntries, fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import {
  ledgerEntriesAssetFilterSelector,
  ledgerEntriesTypeFilterSelector,
} from '@veltra/portfolio/ledger/selectors'

const toList = (assetId?: string) => (assetId ? [assetId] : [])

/** Has the ledger hold these entries whenever their page is in front; other pages ask for others. */
export const useLedgerOf = (type: string, assetId?: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isOther = useSelector(
    (state: RootState) =>
      ledgerEntriesTypeFilterSelector(state) !== type ||
      !isEqual(ledgerEntriesAssetFilterSelector(state) ?? [], toList(assetId)),
  )
  const load = useConstCallback(
    () =>
      void dispatch(fetchLedgerEntries({ isPullToRefresh: false, params: { type, asset: toList(assetId) } })),
  )
  useEffect(() => {
    if (isFocused && isOther) load()
  }, [isFocused, isOther, type, assetId, load])
  useUnmount(() => dispatch(clearAllLedgerEntries()))
  return load
}

export const useLedgerOfAsset = (assetId: string) => useLedgerOf('all', assetId)
