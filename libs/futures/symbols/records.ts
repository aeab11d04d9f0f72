import type { OrderSide } from '@veltra/api/enumerations'

export type FuturesOrderType =
  'market' | 'limit' | 'stop-loss' | 'stop-loss-limit' | 'take-profit' | 'take-profit-limit' | 'trailing-stop'

/** The price that sets off a trigger order. */
export type TriggerSignal = 'last' | 'spot' | 'mark'
export type TrailingStopUnit = 'percent' | 'quote_currency'

/** An open order as the feed sends it. */
export interface FuturesOrderMessage {
  order_id: string
  instrument: string
  type: string
  limit_price?: number | null
  stop_price?: number | null
  /** What is still to be filled. */
  qty: number
  filled?: number
  /** 0 for a buy. */
  direction: number
  /** Milliseconds since the epoch. */
  time: number
  reduce_only?: boolean
  triggerSignal?: string
  trailing_stop_options?: { max_deviation: number; unit: TrailingStopUnit } | null
}

/** In the form of the open orders of the spot markets. */
export interface FuturesOpenOrder {
  readonly orderId: string
  readonly instrument: string
  readonly type: FuturesOrderType
  readonly side: OrderSide
  readonly size: number
  readonly pair: string
  readonly ticker: string
  readonly averagePrice: number
  /** The trigger price of trigger orders, else the limit price. */
  readonly price: number | null
  /** The limit price of trigger orders. */
  readonly price2: number | null
  readonly cost: number
  readonly status: 'open'
  readonly openedTime: Date
  readonly reduceOnly: boolean
  readonly volumeExecuted: number
  readonly percentFill: number
  readonly trigger: 'last' | 'index' | null
  readonly trailingMaxDeviation: number | null
  readonly trailingUnit: TrailingStopUnit | null
}

/** An open position as the feed sends it. */
export interface FuturesPositionMessage {
  instrument: string
  /** Above zero for a long position. */
  balance: number
  entry_price: number
  mark_price: number
  index_price: number
  pnl: number
  initial_margin: number
  maintenance_margin: number
  effective_leverage: number
  /** As a part of the margin. */
  return_on_equity: number
  liquidation_threshold: number
  unrealized_funding: number
}

/** In the form of the positions of the spot markets, whose amounts are decimal texts. */
export interface FuturesPosition {
  readonly instrument: string
  readonly pair: string
  readonly base: string
  readonly quote: string
  readonly type: OrderSide
  readonly net: string
  readonly cost: string
  readonly markedCost: string
  readonly volume_open: string
  readonly margin: string
  readonly leverage: string
  readonly positions: number
  readonly averagePrice: string
  /** In percent, such as "4.20%". */
  readonly profitAndLoss: string
  readonly entryPrice: number
  readonly markPrice: number
  readonly indexPrice: number
  readonly liquidation: number
  readonly unrealizedFunding: number
  readonly maintenanceMargin: number
  readonly fee: ''
  readonly volume: ''
  readonly volume_closed: ''
  readonly time: ''
}

/** A fill as the feed sends it. */
export interface FuturesFillMessage {
  instrument: string
  fill_id: string
  order_id: string
  order_type: string
  buy: boolean
  qty: number
  price: number
  /** Milliseconds since the epoch. */
  time: number
  fee_paid: number
  fee_currency: string
}

/** In the form of the trades of the spot markets. */
export interface FuturesTrade {
  readonly instrument: string
  readonly pair: string
  readonly base?: string
  readonly quote?: string
  /** Unix seconds. */
  readonly time: string
  readonly type: OrderSide
  readonly order_type: string
  readonly transaction_id: string
  readonly order_transaction_id: string
  readonly price: string
  readonly volume: string
  readonly cost: string
  readonly markPrice?: string
  readonly fee: string
  readonly fee_currency: string
}

/** Somebody's trade as the feed sends it. */
export interface PublicTradeMessage {
  uid: string
  price: number
  qty: number
  /** Milliseconds since the epoch. */
  time: number
  side: string
}

export interface PublicTrade {
  readonly id: number
  readonly price: number
  readonly volume: number
  /** The time of day. */
  readonly time: string
  readonly buySell: OrderSide
}
