import { expect, it } from 'vitest'
import { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { determineFatFinger } from './fatFinger'

const book = new OrderBook()
for (const price of [100, 110, 120]) book.updateAsk(price, 1)
for (const price of [90, 80, 70]) book.updateBid(price, 1)

type Order = NonNullable<Parameters<typeof determineFatFinger>[0]>
const order = (type: string, more: Partial<Order> = {}) => {
  const [tradeType, orderType] = type.split(' ') as [Order['tradeType'], Order['orderType']]
  return { tradeType, orderType, amount: 2, price: 0, postOnly: false, ...more }
}

it.each([
  ['buy market', { amount: 9, total: 330, isTotalFixed: true }, 110, 9.09, 27.27],
  ['sell market', {}, 85, 5.88, 10.584],
  ['sell limit', { amount: 3, price: 75 }, 85, 5.88, 15.876],
  ['buy market', { amount: 9 }, 110, 9.09, 81.81],
  ['buy stop-loss', { amount: 3, price: 90 }, 110, 9.09, 27.27],
  ['sell stop-loss', { price: 100 }, 85, 5.88, 10.584],
  ['buy stop-loss-limit', { price: 105, price2: 125 }, 115, 8.69, 18.249],
  ['sell stop-loss-limit', { price: 85, price2: 60 }, 75, 13.33, 22.661],
  ['buy take-profit', { amount: 3, price: 90 }, 110, 9.09, 27.27],
  ['sell take-profit-limit', { price: 95, price2: 75 }, 85, 5.88, 10.584],
])('warns of what a %s order %o comes to', (type, more, averageEntryPrice, slippage, expectedLoss) => {
  expect(determineFatFinger(order(type, more), book)).toEqual({
    averageEntryPrice,
    slippage,
    expectedLoss: expect.closeTo(expectedLoss, 8),
  })
})

it.each([
  ['sell market', { amount: 1 }],
  ['sell market', { amount: 0 }],
  ['sell market', { postOnly: true }],
  ['sell limit', { price: 95 }],
  ['buy limit', { price: 100 }],
  ['buy stop-loss', { price: 91 }],
  ['buy stop-loss-limit', { price: 105, price2: 105 }],
  ['buy take-profit', { price: 89 }],
  ['buy take-profit-limit', { price: 90, price2: 100 }],
  ['sell trailing-stop', {}],
])('lets a %s order %o pass', (type, more) => {
  expect(determineFatFinger(order(type, more), book)).toBeNull()
})

it('warns of nothing without a book, or with an empty one', () => {
  expect(determineFatFinger(order('buy market'), undefined)).toBeNull()
  expect(determineFatFinger(order('buy market'), new OrderBook())).toBeNull()
})

it('counts exactly where a coin is worth next to nothing', () => {
  const cheap = new OrderBook()
  cheap.updateAsk(0.000_000_019_9, 100)
  expect(determineFatFinger(order('buy market'), cheap)).toBeNull()
})
