import type { OrderSide, OrderType, TrailingUnit, TriggerSignal } from '../enumerations'

export interface OrderFlags {
  /** The size is in the quote asset. */
  readonly volumeInQuoteCurrency: boolean
  readonly feeInBaseCurrency: boolean
  readonly feeInQuoteCurrency: boolean
  readonly noMarketPriceProtection: boolean
  readonly postOnly: boolean
  /** Unknown to the private feed. */
  readonly trailingUnit?: TrailingUnit
}

/** A spot or margin order as the app knows it, whoever told of it. */
export interface Order {
  readonly type: OrderType
  readonly side: OrderSide
  /** In the base asset unless the flags say otherwise. */
  readonly size: number
  /** As its source names the pair: "BTC/USD" or "XBTUSD". What needs a pair id joins the codes of `pair`. */
  readonly ticker: string
  /** Both exchange codes with a slash: "XBT/USD". */
  readonly pair: string
  /** The limit price; for what waits for a trigger, the trigger's price. */
  readonly price: number
  /** The limit price of what has a trigger as well. */
  readonly price2: number | null
  readonly status: string
  /** "5:1", or empty for an order without margin. */
  readonly leverage: string
  readonly openedTime: Date
  readonly startTime?: Date
  readonly expireTime?: Date
  readonly reduceOnly: boolean
  /** In the base asset. */
  readonly volumeExecuted: number | null
  readonly averagePrice: number | null
  /** In the quote asset. */
  readonly cost: number | null
  readonly fee: number | null
  readonly flags: OrderFlags
  /** The order that follows this one, in words. */
  readonly conditionalClose: string | null
  readonly triggered: boolean
  /** From 0 to 100. */
  readonly percentFill: number
  /** In the exchange's words; empty when the private feed told of the order. */
  readonly description: string
  readonly trigger: TriggerSignal | null
  /** Absent where the order is kept under its id. */
  readonly orderId?: string
  /** The best price since a trailing stop began, from which it trails. */
  readonly peakOrTroughPrice: number | null
  readonly trailingMaxDeviation: number | null
  readonly trailingUnit: TrailingUnit | null
  readonly margin?: boolean
  readonly displayVolume?: string
  readonly contingent?: { readonly orderType: OrderType; readonly price?: string }
  /** Only futures orders have one. */
  readonly instrument?: undefined
}
