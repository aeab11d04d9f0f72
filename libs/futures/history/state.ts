import type { PersistRecord } from '@veltra/framework/persist'
import type { FuturesHistoryOrder } from '../symbols/orderHistory'
import type { HistoryGroupName } from './groupHistoryItems'

/** What has changed a balance of the futures wallet. */
export interface AccountLogEntry {
  readonly id: number | string
  readonly asset: string
  readonly contract?: string | null
  readonly info: string
  readonly old_balance?: number | null
  readonly new_balance?: number | null
  readonly realized_funding?: number | null
  readonly realized_pnl?: number | null
  readonly fee?: number | null
  /** ISO 8601. */
  readonly date: string
  readonly booking_uid?: string
  readonly execution?: string | null
}

export interface AccountLogPages {
  readonly logs: readonly AccountLogEntry[]
  readonly canLoadMore: boolean
}

export interface OrdersHistoryGroup {
  readonly name: HistoryGroupName
  readonly ordersHistory: readonly FuturesHistoryOrder[]
}

export interface FuturesHistoryState {
  /** Null until the first page has arrived. */
  readonly orders: readonly FuturesHistoryOrder[] | null
  readonly groupedOrders: readonly OrdersHistoryGroup[] | null
  /** Leads to the next page, if there is one. */
  readonly lastContinuationToken: string | null
  /** By the name under which a list asked for it. */
  readonly accountLog: Readonly<Record<string, AccountLogPages>>
  readonly historyTypeFilter?: string
}

declare module '@veltra/framework/state' {
  interface RootState {
    futuresHistory: FuturesHistoryState & PersistRecord
  }
}
