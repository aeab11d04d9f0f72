import { NumberValue } from '@veltra/framework/NumberValue'
import { SHOWN_DECIMALS } from './amounts'
import type { PlacedOrder } from './draft/actions'
import type { TradeDetails } from './draft/TradeDetails'

/** What an order has traded so far; decimal texts. */
interface TradedPart {
  /** In the base asset. */
  readonly amount: string
  /** In the quote asset. */
  readonly cost: string
  readonly fee: string
  /** The code of the asset in which the fee was paid. */
  readonly feeCurrency: string
}

interface KnownOutcome {
  readonly orderId: string
  /** As the exchange has taken it, which may be less than was asked for. In the base asset. */
  readonly size: string
  /** The sum of money for which it was placed, in the quote asset; absent for an order of a certain size. */
  readonly budget?: string
  readonly traded: TradedPart
  /** What has become of all that wasn't traded. */
  readonly rest: 'none' | 'waits' | 'canceled'
}

/** What has become of an order, as the exchange tells it: a new, a changed or an ended one. */
export type OrderOutcome = KnownOutcome | { readonly orderId: string; readonly rest: 'unknown' }

/** Nobody waits longer to hear what has become of an order. */
export const OUTCOME_PATIENCE_IN_MS = 3000

/** Between two looks, however late the exchange's records are: a fill is told soon after they show it. */
export const LONGEST_PAUSE_IN_MS = 2000

export const hasTraded = (outcome: OrderOutcome): outcome is KnownOutcome =>
  outcome.rest !== 'unknown' && Number(outcome.traded.amount) > 0

/** Whether it has ended without a trade. */
export const isUnfilled = (outcome: OrderOutcome) => outcome.rest === 'canceled' && !hasTraded(outcome)

/** Types that can't wait in the book. */
export const AT_ONCE: readonly string[] = ['market', 'settle-position']

/** Whether an order has traded or ended by now, as it can't wait in the book, and nobody knows yet which. */
export const isUndecided = (
  { orderType, ioc }: { readonly orderType: string; readonly ioc: boolean },
  outcome: OrderOutcome | undefined,
) => outcome?.rest === 'unknown' && (ioc || AT_ONCE.includes(orderType))

/** How an order stands that the exchange has taken. */
export type AcceptedAs = 'created' | 'unfilled'

export const getAcceptedAs = ({ outcome }: Pick<PlacedOrder, 'outcome'>): AcceptedAs =>
  isUnfilled(outcome) ? 'unfilled' : 'created'

/** What of an order depends on how much of it the exchange takes and trades. */
type Figures = Pick<TradeDetails, 'amount' | 'price' | 'total' | 'feeEstimation' | 'feeCurrency' | 'isTraded'>

/** An order that waits in the book, in the size that the exchange has taken. */
const resize = <Order extends Figures>(expected: Order, size: string): Order => {
  const total = new NumberValue(expected.total).multiply(size).divide(expected.amount, SHOWN_DECIMALS)
  return { ...expected, amount: Number(size), total: total.toNumber() }
}

/** An order with what has become of it, in place of what its review expected. One that waits keeps the fee of its review. */
export const applyOutcome = <Order extends Figures>(expected: Order, outcome: OrderOutcome): Order => {
  if (outcome.rest === 'unknown' || isUnfilled(outcome)) return expected
  const { traded, size, rest } = outcome
  if (rest === 'waits') return Number(size) === expected.amount ? expected : resize(expected, size)
  return {
    ...expected,
    amount: Number(traded.amount),
    price: new NumberValue(traded.cost).divide(traded.amount).toNumber(),
    total: Number(traded.cost),
    feeEstimation: Number(traded.fee),
    feeCurrency: traded.feeCurrency,
    isTraded: true,
  }
}
