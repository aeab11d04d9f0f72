import { omit } from 'es-toolkit/object'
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

const describe = ({ price, amount, total, ...form }: OrderForm) => {
  const choices = omit(form, ['followsMarket'])
  const size = choices.activeInput === 'total' ? total : amount
  return JSON.stringify([FOLLOWS_MARKET.includes(choices.orderType) ? null : price, size, choices])
}

/** Whether a form still holds the order that was sent. What follows the market may have moved meanwhile. */
export const isSameForm = (sent: OrderForm, now: OrderForm) =>
  describe(sent) === describe(now.followsMarket ? { ...now, price: sent.price } : now)
