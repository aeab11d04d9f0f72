import { describe, expect, it } from 'vitest'
import { cleanSendOrderPayload, transformOrderType } from './payload'
import { calculateSizeFromTotal, roundSizeToNegativeDecimals } from './sizes'
import { initializeFuturesOrderForm, type FuturesOrderForm } from './state'

const form = (change: Partial<FuturesOrderForm>): FuturesOrderForm => ({
  ...initializeFuturesOrderForm(),
  size: { value: '1.239' },
  limitPrice: { value: '100.56' },
  stopPrice: { value: '99.99' },
  trailingStopMaxDeviation: { value: '2.5' },
  ...change,
})

it.each<[Partial<FuturesOrderForm>, object]>([
  [{ orderType: 'market' }, { orderType: 'market' }],
  [
    { orderType: 'limit', postOnly: true, ioc: true },
    { orderType: 'post', limitPrice: 100.5 },
  ],
  [{ orderType: 'stop-loss' }, { orderType: 'stop', stopPrice: 99.9, triggerSignal: 'spot' }],
  [
    { orderType: 'take-profit-limit' },
    { orderType: 'take_profit', limitPrice: 100.5, stopPrice: 99.9, triggerSignal: 'spot' },
  ],
  [
    { orderType: 'trailing-stop' },
    {
      orderType: 'trailing_stop',
      triggerSignal: 'spot',
      trailingStopMaxDeviation: 2.5,
      trailingStopDeviationUnit: 'percent',
    },
  ],
])('sends of %j only what its type uses', (change, sent) => {
  expect(cleanSendOrderPayload('PF_XBTUSD', form(change), 2, 1)).toEqual({
    symbol: 'PF_XBTUSD',
    side: 'buy',
    size: 1.23,
    reduceOnly: false,
    ...sent,
  })
})

it('keeps a percentage whole where prices have no decimals', () => {
  const { trailingStopMaxDeviation } = cleanSendOrderPayload('A', form({ orderType: 'trailing-stop' }), 0, 0)
  expect(trailingStopMaxDeviation).toBe(2.5)
})

it('sends a market order at once or not at all when asked to', () => {
  expect(transformOrderType('market', true, false)).toBe('ioc')
})

describe('sizes', () => {
  it.each<[total: number, price: number, decimals: number, size: string]>([
    [100, 30, 2, '3.33'],
    [1000, 3, -1, '330'],
    [1000, 3, -2, '300'],
    [1000, 0, 2, '0.00'],
  ])('%d at %d with %d decimals buys %s', (total, price, decimals, size) => {
    expect(calculateSizeFromTotal(total, price, decimals).toString()).toBe(size)
  })

  it('round to the step of the contract', () => {
    expect([1234, 1250].map(size => roundSizeToNegativeDecimals(size, -2))).toEqual([1200, 1300])
  })
})
