import { expect, it } from 'vitest'
import type { OpenOrder } from '../order'
import { getDistanceOfOrder, sortOpenOrders } from './sortOpenOrders'

const order = (orderId: string, pair: string, percentFill: number, price: number, hour: number) =>
  ({ orderId, pair, percentFill, price, openedTime: new Date(2026, 0, 1, hour) }) as OpenOrder

const ORDERS = [
  order('btc', 'XBT/USD', 50, 90, 4),
  order('ada', 'ADA/USD', 50, 1, 3),
  order('btc2', 'XBT/EUR', 0, 50, 2),
  // A future has its own price, and no codes of its assets beside the pair.
  { ...order('future', 'ETH/USD', 100, 99, 1), instrument: 'PF_ETHUSD' } as OpenOrder,
]
const TICKERS = { 'BTC/USD': { price: 100 }, 'BTC/EUR': { price: 100 }, PF_ETHUSD: { price: 100 } }

it.each([
  ['openTime', 'desc', 'btc ada btc2 future'],
  ['openTime', 'asc', 'future btc2 ada btc'],
  ['asset', 'asc', 'ada btc btc2 future'],
  ['progress', 'desc', 'future ada btc btc2'],
  ['progress', 'asc', 'btc2 ada btc future'],
  // That of a market without a price counts as none.
  ['distanceToMarket', 'asc', 'ada future btc btc2'],
] as const)('sorts open orders by %s, %s', (sortBy, direction, sorted) => {
  const ids = sortOpenOrders(ORDERS, sortBy, direction, TICKERS).map(({ orderId }) => orderId)
  expect(ids.join(' ')).toBe(sorted)
})

it('tells which way the market has to move for an order', () => {
  expect(ORDERS.map(order => getDistanceOfOrder(order, TICKERS))).toEqual([-10, 0, -50, -1])
  const stop = { ...ORDERS[0], price2: 80 } as OpenOrder
  const distances = [false, true].map(triggered =>
    getDistanceOfOrder({ ...stop, triggered } as OpenOrder, TICKERS),
  )
  expect(distances, 'to its trigger, then to its limit').toEqual([-10, -20])
})
