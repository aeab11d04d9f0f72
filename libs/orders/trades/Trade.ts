import type { TradeRecord } from '@veltra/api/operations/tradingRecords'
import type { HistoryGroup } from '../historyGroups'

/** A fill of a spot or margin order, with the exchange codes of its pair. */
export interface Trade extends TradeRecord {
  readonly base: string
  readonly quote: string
}

export type GroupedTrades<Item = Trade> = HistoryGroup<Item>
