import type { NewOrder } from '@veltra/api/operations/orderRecords'
import type { OrderForm } from './OrderForm'
import type { TradeDetails } from './TradeDetails'

/**
 * An order as the user gets to see it, and as it is sent. Once it is made it stays as it is, whatever becomes of the form,
 * the market and the position meanwhile.
 */
export interface ReviewedOrder {
  /** "XBTUSD" */
  readonly pair: string
  readonly form: OrderForm
  readonly summary: TradeDetails
  /** Lacks what comes with each try: the second factor, and a yes to the question whether the order suits the user. */
  readonly request: NewOrder
}

const FOLLOWS_MARKET: readonly OrderForm['orderType'][] = ['market', 'trailing-stop', 'settle-position']

/** What the user asks for, in words that stay the same while the market changes the numbers that follow it. */
export const getWish = ({ pair, form }: Pick<ReviewedOrder, 'pair' | 'form'>) => {
  const { price, amount, total, followsMarket: _, ...choices } = form
  const size = choices.activeInput === 'total' ? total : amount
  return JSON.stringify([pair, FOLLOWS_MARKET.includes(form.orderType) ? null : price, size, choices])
}
