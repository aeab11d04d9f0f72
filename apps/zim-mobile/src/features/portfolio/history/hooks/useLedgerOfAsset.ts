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

/** Has the ledger hold the asset's entries whenever its page is in front; other pages ask for others. */
export const useLedgerOfAsset = (assetId: string) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isOther = useSelector(
    (state: RootState) =>
      ledgerEntriesTypeFilterSelector(state) !== 'all' ||
      !isEqual(ledgerEntriesAssetFilterSelector(state), [assetId]),
  )
  const load = useConstCallback(
    () =>
      void dispatch(
        fetchLedgerEntries({ isPullToRefresh: false, params: { type: 'all', asset: [assetId] } }),
      ),
  )
  useEffect(() => {
    if (isFocused && isOther) load()
  }, [isFocused, isOther, assetId, load])
  useUnmount(() => dispatch(clearAllLedgerEntries()))
  return load
}
