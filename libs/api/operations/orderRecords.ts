import type { OrderSide } from '../enumerations'

/** The second factor for trading, when the account asks for one. */
export interface TradingCode {
  otp?: string
}

/** What is left out takes the exchange's default. Amounts and prices are decimal texts. */
export interface NewOrder extends TradingCode {
  pair: string
  direction: OrderSide
  order_type: string
  price?: string
  price2?: string
  volume: string
  volume_in_quote: boolean
  display_volume?: string
  leverage?: string
  margin?: boolean
  fee_in_base: boolean
  fee_in_quote: boolean
  post_only?: boolean
  reduce_only?: boolean
  time_in_force?: string
  /** Unix seconds. */
  expire_time?: string
  close?: { order_type: string; price: string; price2?: string }
  trigger?: 'index' | 'last' | null
  order_flags?: string[]
}

export interface OrderChange extends TradingCode {
  txid: string
  pair: string
  volume: string
  price: string
  price2?: string
  post_only: boolean
  display_volume?: string
  skip_regional_checks?: boolean
}

/** An order as the exchange keeps it. Amounts are decimal texts, times Unix seconds with a fraction, "0" for none. */
export interface InternalApiOrder {
  transaction_id: string | number
  status: string
  open_time: string
  close_time?: string
  start_time: string
  expire_time: string
  volume: string
  volume_executed: string
  /** The average price of what has been executed. */
  price: string
  cost: string
  fee: string
  stop_price?: string
  limit_price?: string
  /** Short marks, such as "viqc" for a volume in the quote asset. */
  order_flags?: string[]
  /** Such as "liquidated". */
  miscellaneous_flags?: string[]
  reduce_only?: boolean
  margin?: boolean
  trigger?: 'index' | 'last'
  /** Why the order was closed. */
  reason?: string
  details: {
    /** Base and quote with a slash. */
    pair: string
    type: OrderSide
    order_type: string
    /** For a trailing stop the offset: "+5%". */
    price: string
    price2: string
    /** "none" or "5:1". */
    leverage: string
    /** The order that follows this one, in words. */
    close?: string | null
    description: string
  }
}
