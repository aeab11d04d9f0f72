import { operationsOf, shape } from './operationsOf'
import type { LedgerRecord } from './tradingRecords'

const operation = operationsOf('ledgers')

interface LedgerQuery {
  asset?: readonly string[]
  type?: string | readonly string[]
  limit?: number
  /** Only entries after `start` and before `end`, in Unix seconds. */
  start?: string
  end?: string
}

/** Newest first; `total` of the reply counts all that match. */
export const getLedgersInfo = operation('getLedgersInfo', 'GET /ledgers', {
  query: shape<LedgerQuery>,
  result: shape<LedgerRecord[]>,
  lists: { '': ['id', 'asset', 'amount', 'time'] },
})
export const queryLedgerInfo = operation('queryLedgerInfo', 'GET /ledgers/{ledger_id}')
