import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { createAction } from '@veltra/framework/createAction'

/** Which entries a list shows; an empty list of assets means all. */
export interface LedgerFilters {
  type?: string
  asset?: readonly string[]
}

interface FirstPage {
  /** Only what is newer than the held entries is asked for. */
  isPullToRefresh: boolean
  params?: LedgerFilters
}

/** By id. */
export type LedgerRecords = Readonly<Record<string, LedgerRecord>>

export interface LedgerPage {
  readonly entries: LedgerRecords
  /** Of the newest and the oldest held entry, in Unix seconds. */
  readonly latestTime?: number
  readonly oldestTime?: number
  /** How many entries the exchange has for these filters. */
  readonly total?: number
  /** The last page in the direction of the past was full, so that others may follow. */
  readonly isLastPageFull?: boolean
}

/** The newest entries. Those of other filters are dropped at once. */
export const fetchLedgerEntries = createAction('LEDGER/FETCH_ENTRIES', (page: FirstPage) => page)
/** The entries before the oldest that is held. */
export const fetchMoreLedgerEntries = createAction('LEDGER/FETCH_MORE_ENTRIES', (params: LedgerFilters) => ({
  params,
}))
/** In place of what was held. */
export const storeLedgerEntries = createAction('LEDGER/STORE_ENTRIES', (page: LedgerPage) => page)
export const clearAllLedgerEntries = createAction('LEDGER/CLEAR_ENTRIES')

// Another filter drops the entries. A list that is open asks for its own.
export const setLedgerTypeFilter = createAction('LEDGER/SET_TYPE_FILTER', (type: string) => ({ type }))
export const setLedgerAssetsFilter = createAction(
  'LEDGER/SET_ASSETS_FILTER',
  (assets: readonly string[]) => ({ assets }),
)
export const removeLedgerAssetFilter = createAction('LEDGER/REMOVE_ASSET_FILTER', (asset: string) => ({
  asset,
}))
