import type { OrderSide, OrderType, TrailingUnit, TriggerSignal } from '@veltra/api/enumerations'

/** An order in plain numbers, as reviews show it and checks read it. Never send these: a request takes decimals. */
export interface TradeDetails {
  readonly base: string
  readonly quote: string
  readonly tradeType: OrderSide
  readonly orderType: OrderType
  /** In the base asset; 0 while it is empty, and so are the total and the price. */
  readonly amount: number
  readonly total: number
  /** The user spends this total, whatever amount it buys. */
  readonly isTotalFixed?: boolean
  readonly price: number
  readonly price2?: number
  /** Null while the fees are unknown. */
  readonly feeEstimation: number | null
  /** Of a changed order: what it has traded before, in the base asset. The amount comes on top of it. */
  readonly tradedBefore?: number
  /** Amount, price, total and fee are those of the trade, and no longer what the order is likely to come to. */
  readonly isTraded?: boolean
  /** The code of the asset in which the fee is paid. */
  readonly feeCurrency: string
  readonly leverage?: number
  readonly expireTime?: Date
  readonly postOnly: boolean
  readonly reduceOnly: boolean
  /** `closes`: the user has asked for more than there is, and gets no new position for the rest. */
  readonly effectOnPosition?: 'reduces' | 'closes'
  readonly trigger: TriggerSignal | null
  readonly ioc: boolean
  readonly closingCondition: {
    readonly orderType: OrderType | null
    readonly price?: number
    readonly price2?: number
  }
  readonly displayVolume?: number
  readonly trailingStopMaxDeviation?: number
  readonly trailingStopDeviationUnit: TrailingUnit
  readonly closeTrailingStopMaxDeviation?: number
  readonly closeTrailingStopDeviationUnit: TrailingUnit
}
