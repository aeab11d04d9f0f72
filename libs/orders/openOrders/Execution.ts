import type { OrderSide, OrderType, TriggerSignal } from '@veltra/api/enumerations'

/** What has happened to an order, as the private feed tells it. An update carries only what has changed. */
export interface Execution {
  readonly order_id: string
  readonly order_status?: string
  /** Why the order ended. */
  readonly reason?: string
  /** Both common names with a slash: "BTC/USD". */
  readonly symbol?: string
  readonly side?: OrderSide
  readonly order_type?: OrderType
  readonly order_qty?: number
  /** Only orders for a sum of money have it. */
  readonly cash_order_qty?: number
  readonly limit_price?: number
  readonly display_qty?: number
  readonly post_only?: boolean
  readonly margin?: boolean
  readonly reduce_only?: boolean
  readonly timestamp?: string
  readonly effective_time?: string
  readonly expire_time?: string
  /** What has been executed: amount, average price and cost. */
  readonly cum_qty?: number
  readonly avg_price?: number
  readonly cum_cost?: number
  readonly fees?: { readonly asset: string; readonly qty?: number } | null
  readonly triggers?: {
    /** For a trailing stop its distance. */
    readonly price?: number
    /** "pct" for a distance in per cent. */
    readonly price_type?: string
    readonly reference?: TriggerSignal
    readonly status?: string
    readonly peak_price?: number
  } | null
  /** The order that follows this one. */
  readonly contingent?: {
    readonly order_type: OrderType
    readonly trigger_price?: number
    /** As that of `triggers`. */
    readonly price_type?: string
    readonly limit_price?: number
  } | null
}

export interface ExecutionsMessage {
  readonly channel: 'executions'
  /** A snapshot holds all open orders. */
  readonly type: string
  readonly data: readonly Execution[]
}
