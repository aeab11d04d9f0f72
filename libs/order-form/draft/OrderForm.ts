import type { OrderSide, OrderType, TrailingUnit, TriggerSignal } from '@veltra/api/enumerations'
import { isTriggerOrderType } from '@veltra/app-shared/utils/orders'
import type { NumberRecord } from '@veltra/framework/NumberValue'

export type ActiveInput = 'amount' | 'total'
export type FeeCurrency = 'base' | 'quote'

/** What the user has entered for an order of one pair. */
export interface OrderForm {
  readonly tradeType: OrderSide
  readonly orderType: OrderType
  /** In the base asset. */
  readonly amount: NumberRecord | null
  /** The limit price; for what waits for a trigger, the trigger's price. */
  readonly price: NumberRecord | null
  /** The price is the market's, or will be once it is known, and moves with it until the user touches it. */
  readonly followsMarket: boolean
  /** The limit price of what has a trigger as well. */
  readonly price2: NumberRecord | null
  /** In the quote asset. */
  readonly total: NumberRecord | null
  /** 2 stands for "2:1"; null for an order without margin. */
  readonly leverage: number | null
  readonly expirationDate: Date | null
  /** Null leaves the choice to the side: sellers pay in the base asset, buyers in the quote asset. */
  readonly feeCurrency: FeeCurrency | null
  /** The order that follows this one. */
  readonly closeOrderType: OrderType | null
  readonly closePrice: NumberRecord | null
  readonly closePrice2: NumberRecord | null
  readonly postOnly: boolean
  readonly reduceOnly: boolean
  readonly trigger: TriggerSignal | null
  /** What can't trade at once is dropped. */
  readonly ioc: boolean
  /** Which of amount and total the user has entered last; the other one follows. */
  readonly activeInput: ActiveInput | null
  /** How much of an iceberg others see. */
  readonly displayVolume: NumberRecord | null
  readonly trailingStopMaxDeviation: NumberRecord | null
  readonly trailingStopDeviationUnit: TrailingUnit
  readonly closeTrailingStopMaxDeviation: NumberRecord | null
  readonly closeTrailingStopDeviationUnit: TrailingUnit
}

export const DEFAULT_DEVIATION: NumberRecord = Object.freeze({ value: '5' })

export const initializeOrderForm = ({ orderType = 'limit' }: { orderType?: OrderType } = {}): OrderForm => ({
  tradeType: 'buy',
  orderType,
  amount: null,
  price: null,
  followsMarket: true,
  price2: null,
  total: null,
  leverage: null,
  expirationDate: null,
  feeCurrency: null,
  closeOrderType: null,
  closePrice: null,
  closePrice2: null,
  postOnly: false,
  reduceOnly: false,
  trigger: isTriggerOrderType(orderType) ? 'index' : null,
  ioc: false,
  activeInput: null,
  displayVolume: null,
  trailingStopMaxDeviation: DEFAULT_DEVIATION,
  trailingStopDeviationUnit: 'percent',
  closeTrailingStopMaxDeviation: DEFAULT_DEVIATION,
  closeTrailingStopDeviationUnit: 'percent',
})

/** Without a price, only what the user has entered last still stands. */
export const clearPrice = ({
  activeInput,
  amount,
  total,
}: Pick<OrderForm, 'activeInput' | 'amount' | 'total'>) => ({
  price: null,
  amount: activeInput === 'amount' ? amount : null,
  total: activeInput === 'total' ? total : null,
})
