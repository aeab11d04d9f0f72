import { createAction } from '@veltra/framework/createAction'

interface LedgerQuery {
  isPullToRefresh: boolean
  params?: { type?: string; asset?: readonly string[]; end?: string }
}

export const fetchLedgerEntries = createAction('LEDGER/FETCH_ENTRIES', (query: LedgerQuery) => query)

/** The trade balance, counted in one asset. */
export const TradeBalancesActions = {
  fetchDirect: createAction('POLLER/TRADE_BALANCES/FETCH_TRADE_BALANCES_DIRECT', (asset: string) => ({
    asset,
  })),
}
