import type { OrderSide } from '@veltra/api/enumerations'
import type { FuturesOrderType, TrailingStopUnit } from '../symbols/records'

/** An order as it is checked and confirmed, in the form of those of the spot markets. */
export interface FuturesOrderSummary {
  readonly base: string
  readonly quote: string
  readonly amount: number
  readonly tradeType: OrderSide
  readonly orderType: FuturesOrderType
  readonly reduceOnly: boolean
  readonly postOnly: boolean
  readonly ioc: boolean
  /** 0 until it has traded. */
  readonly feeEstimation: number | null
  readonly feeCurrency: string
  /** Amount, price, total and fee are those of the trade, and no longer what was expected. */
  readonly isTraded?: boolean
  readonly total: number
  /** The trigger price of trigger orders, else the limit price. */
  readonly price: number
  readonly price2?: number
  readonly leverage?: number | null
  readonly expireTime?: undefined
  readonly closingCondition: { orderType: null; price?: undefined; price2?: undefined }
  readonly trigger?: string | null
  readonly instrument: string
  readonly trailingStopMaxDeviation?: number
  readonly trailingStopDeviationUnit?: TrailingStopUnit
}

/** What no futures order has. */
export const NO_EXTRAS = {
  feeEstimation: 0,
  feeCurrency: '',
  closingCondition: { orderType: null },
} as const
