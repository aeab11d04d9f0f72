import type { LedgerEntryType, OrderSide } from '../enumerations'

/** Amounts are decimal texts. */
export interface LedgerRecord {
  id: string
  /** The deposit, withdrawal or trade behind it. */
  ref_id: string
  /** Unix seconds. */
  time: number | string
  type: LedgerEntryType
  subtype?: string
  asset: string
  amount: string
  fee?: string
  balance: string
  category?: string
  wallet?: { type: string; id?: string }
  source?: string
}

/** One fill of an order, or a margin position that was closed. Amounts are decimal texts. */
export interface TradeRecord {
  transaction_id: string
  order_transaction_id: string
  /** Base and quote with a slash. */
  pair: string
  /** Unix seconds. */
  time: number | string
  type: OrderSide
  order_type: string
  price: string
  volume: string
  cost: string
  fee: string
  margin?: string
  leverage?: string | number
  /** What closing the position came to. */
  close?: { net: string; cost: string; volume: string }
}

/** An open margin position, or with `consolidation` all those of one market. Amounts are decimal texts. */
export interface PositionRecord {
  /** Base and quote with a slash. */
  pair: string
  type: OrderSide
  volume: string
  volume_closed?: string
  volume_open: string
  cost: string
  cost_open: string
  /** Profit or loss, in the quote asset. */
  net: string
  margin: string
  leverage: string | number
  /** How many positions a consolidated one sums up. */
  positions?: number | string
  transaction_id?: string
  open_time?: number | string
}

/** Amounts in the user's currency. */
export type PortfolioSummary = Record<
  'portfolio_value' | 'spot_cash_value' | 'staked_value' | 'margin_upnl' | 'parachain_value' | 'nft_value',
  number | string
>

export interface FeeLevel {
  pair: string
  /** Per cent, now and from the next volume on. */
  fee: string | number
  next_fee?: string | number | null
  next_volume?: string | number | null
}

export interface TradeVolume {
  asset: string
  volume: string | number
  fees: FeeLevel[]
  /** Absent: as `fees`. */
  fees_maker?: FeeLevel[]
}

/** The state of the margin account, valued in one asset; decimal texts. */
export interface TradeBalance {
  equity: string
  free_margin: string
  /** What open positions use up. */
  margin: string
  /** What open positions cost at their opening. */
  unrealized_cost: string
}
