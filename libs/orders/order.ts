import type { Order } from '@veltra/api/apiSlice/order'
import type { FuturesOpenOrder } from '@veltra/futures/symbols/records'

export type { Order, OrderFlags } from '@veltra/api/apiSlice/order'

/** Stands in where an order's id is needed and there is no order. */
export const ORDER_ID_INVALID = '-1'

/** Exchange codes. */
interface Assets {
  readonly base: string
  readonly quote: string
}

export interface OrderWithAssets extends Order, Assets {}

export interface SpotOpenOrder extends OrderWithAssets {
  readonly orderId: string
}

/** An open order of either kind. What futures orders don't have reads as undefined. */
export type OpenOrder =
  | SpotOpenOrder
  | (FuturesOpenOrder & {
      readonly [Field in Exclude<keyof SpotOpenOrder, keyof FuturesOpenOrder>]?: undefined
    })

export interface ClosedOrder extends Order {
  /** In the exchange's words: "Insufficient margin". */
  readonly reason?: string
  readonly closedTime: Date
  readonly triggerPrice?: number
}

export interface ClosedOrderWithAssets extends ClosedOrder, Assets {
  readonly orderId: string
}
