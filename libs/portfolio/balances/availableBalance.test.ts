import { expect, it, vi } from 'vitest'
import { getAvailableBalance } from './availableBalance'

type Orders = NonNullable<Parameters<typeof getAvailableBalance>[1]>

const parsePair = (id?: string) => (id === 'XBTUSD' ? { base: 'XBT', quote: 'USD' } : {})
const order = (change: Partial<Orders[string]>): Orders => ({
  A: { side: 'buy', type: 'limit', size: 2, price: 3, ticker: 'XBTUSD', ...change },
})
const IN_QUOTE = { volumeInQuoteCurrency: true } as Orders[string]['flags']

it.each<[string, Orders | null, number | null]>([
  ['a buy holds what is left of it at its price', order({ volumeExecuted: 0.5 }), 5.5],
  ['a buy with a trigger holds its limit price', order({ type: 'stop-loss-limit', price2: 4 }), 2],
  ['a buy without a price holds nothing', order({ price: undefined }), 10],
  ['a buy for a sum holds what is left of that', order({ size: 6, cost: 2, flags: IN_QUOTE }), 6],
  ['a sell holds nothing of the quote', order({ side: 'sell' }), 10],
  ['a leveraged order holds nothing', order({ leverage: '5:1' }), 10],
  ['an order may name its pair in another way', order({ ticker: 'BTC/USD', pair: 'XBT/USD' }), 4],
  ['too large an order leaves nothing', order({ size: 200 }), 0],
  ['no orders', null, 10],
])('tells what is free of 10 dollars: %s', (_name, orders, available) => {
  expect(getAvailableBalance('USD', orders, 10, {}, undefined, parsePair)).toBe(available)
})

it('counts coins exactly, with offers and what earns', () => {
  const sell = order({ side: 'sell', size: 0.1 })
  expect(getAvailableBalance('XBT', sell, 0.3, {}, undefined, parsePair)).toBe(0.2)
  expect(getAvailableBalance('XBT', null, 0.3, { XBT: 0.1 }, undefined, parsePair, 0.1)).toBe(0.1)
})

it("can't tell without a balance, or when the orders failed to load", () => {
  expect(getAvailableBalance('USD', null, null, {}, undefined, parsePair)).toBeNull()
  expect(getAvailableBalance('USD', {}, 10, {}, 'Bad gateway', parsePair)).toBeNull()
  expect(getAvailableBalance('USD', order({}), 10, {}, 'Bad gateway', parsePair)).toBe(4)
})

it('goes through the orders once, however many assets a page asks about', () => {
  const parse = vi.fn(parsePair)
  const orders = order({})
  for (const asset of ['USD', 'XBT', 'USD']) getAvailableBalance(asset, orders, 10, {}, undefined, parse)
  expect(parse).toHaveBeenCalledOnce()
})
