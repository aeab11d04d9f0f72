import type { OrderSide } from '@veltra/api/enumerations'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { OrderOutcome } from '../outcome'

/** What tells an order from others of its market, as it was sent or as the exchange has it. Amounts are decimal texts. */
export interface OrderTerms {
  readonly base: string
  readonly quote: string
  readonly tradeType: OrderSide
  /** In the words of its venue. */
  readonly orderType: string
  readonly size: string
  /** The size is a sum of money. */
  readonly isInQuote?: boolean
  readonly price?: string
  readonly price2?: string
}

/** An order that the exchange's lists have shown, open or closed. */
export interface ListedOrder {
  readonly terms: OrderTerms
  readonly outcome: OrderOutcome
  /** Milliseconds since the epoch, by the exchange's clock. */
  readonly openedAt: number
}

/** The distance of a trailing stop may come with the sign of its direction. */
const isSameNumber = (one = '0', other = '0') => {
  const [a, b] = [one, other].map(text => text.replace(/^[-+]/, ''))
  return a === b || new NumberValue(a!).eq(b!)
}

export const areSameTerms = (one: OrderTerms, other: OrderTerms) =>
  one.tradeType === other.tradeType &&
  one.orderType === other.orderType &&
  isSameNumber(one.size, other.size) &&
  isSameNumber(one.price, other.price) &&
  isSameNumber(one.price2, other.price2)
