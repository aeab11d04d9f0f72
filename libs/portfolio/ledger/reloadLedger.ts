import type { RootState } from '@veltra/framework/state'
import { fetchLedgerEntries } from './actions'
import { ledgerEntriesAssetFilterSelector, ledgerEntriesTypeFilterSelector } from './selectors'

/** Adds what was booked since to the entries that are held, if there are any. */
export const reloadLedger = (state: RootState) =>
  state.ledger.isAskedFor
    ? [
        fetchLedgerEntries({
          isPullToRefresh: true,
          params: {
            type: ledgerEntriesTypeFilterSelector(state),
            asset: ledgerEntriesAssetFilterSelector(state) ?? [],
          },
        }),
      ]
    : []
