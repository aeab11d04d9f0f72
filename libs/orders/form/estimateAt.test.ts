import { expect, it } from 'vitest'
import * as form from '@veltra/order-form/draft/actions'
import { startOrderForm } from '../testing'
import { estimateAt } from './estimateAt'
import { orderSummarySelector } from './summary'

const of = (value: string) => ({ value })
const ORDER = { amount: of('0.5'), total: of('50'), price: of('100') }

it.each([
  ['an amount', { orderType: 'market', activeInput: 'amount' }, { amount: 0.5, total: 40 }],
  ['a sum of money', { orderType: 'market', activeInput: 'total' }, { amount: 0.625, total: 50 }],
  [
    'a trailing stop',
    { orderType: 'trailing-stop', trailingStopMaxDeviation: of('5') },
    { amount: 0.5, total: 42 },
  ],
] as const)('keeps what the user has asked for when the price falls: %s', (_what, choices, expected) => {
  const { getState } = startOrderForm([form.setOrderFormState('XBTUSD', { ...ORDER, ...choices })])
  expect(estimateAt(orderSummarySelector(getState())!, 80)).toMatchObject({ ...expected, price: 80 })
})
