import { expect, it } from 'vitest'
import * as form from '@veltra/order-form/draft/actions'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import type { OrderOutcome } from '@veltra/order-form/outcome'
import { startOrderForm } from '../testing'
import { withCurrentFigures } from './currentFigures'
import { orderSummarySelector } from './summary'

const of = (value: string) => ({ value })

/** An order for 0.5 at 100, as it was reviewed. */
const review = (choices: Partial<OrderForm>) => {
  const order = { amount: of('0.5'), total: of('50'), price: of('100') }
  const { getState } = startOrderForm([form.setOrderFormState('XBTUSD', { ...order, ...choices })])
  return orderSummarySelector(getState())!
}
const FEES = { taker: { fee: 0.4 }, maker: { fee: 0.2 } }

it.each([
  ['an amount', { orderType: 'market', activeInput: 'amount' }, { amount: 0.5, total: 40, price: 80 }],
  ['a sum of money', { orderType: 'market', activeInput: 'total' }, { amount: 0.625, total: 50, price: 80 }],
  [
    'a trailing stop',
    { orderType: 'trailing-stop', trailingStopMaxDeviation: of('5') },
    { amount: 0.5, total: 42, price: 80 },
  ],
  ['a stop that waits', { orderType: 'stop-loss' }, { amount: 0.5, total: 50, price: 100 }],
  [
    'a stop that the market has passed',
    { orderType: 'stop-loss', tradeType: 'sell' },
    { amount: 0.5, total: 39.5, price: 100 },
  ],
] as const)('keeps what the user has asked for when the price falls: %s', (_what, choices, expected) => {
  const ticker = { price: 80, bid: 79, ask: 80 }
  expect(withCurrentFigures(review(choices), { ...FEES, ticker })).toMatchObject(expected)
})

const waits = (amount: string, fee: string, size = '0.5'): OrderOutcome => ({
  orderId: 'A',
  size,
  traded: { amount, cost: '0', fee, feeCurrency: 'USD' },
  rest: 'waits',
})

it.each([
  ['waits for the market', 101, undefined, 0.1],
  ['trades at once', 90, undefined, 0.2],
  ['waits, though it could have traded when it was reviewed', 90, waits('0', '0'), 0.1],
  ['waits in another size', 90, waits('0', '0', '0.3'), 0.06],
  ['waits for the rest of its trade', 90, waits('0.4', '0.16'), 0.18],
] as const)('estimates the fee of an order that %s', (_what, ask, outcome, fee) => {
  const order = withCurrentFigures(review({}), { ...FEES, ticker: { ask } }, outcome)
  expect(order.feeEstimation).toBe(fee)
})
