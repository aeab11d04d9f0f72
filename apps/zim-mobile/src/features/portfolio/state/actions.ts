import { createAction } from '@veltra/framework/createAction'

interface LedgerQuery {
  isPullToRefresh: boolean
  params?: { type?: string; asset?: readonly string[]; end?: string }
}

export const fetchLedgerEntries = createAction('LEDGER/FETCH_ENTRIES', (query: LedgerQuery) => query)
