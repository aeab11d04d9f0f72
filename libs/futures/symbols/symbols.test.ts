import { describe, expect, it } from 'vitest'
import { parseFuturesSymbol, parseSymbol } from '@veltra/market-data/parseSymbol'
import { createFuturesSymbol } from './createFuturesSymbol'
import { transformFuturesOrdersResponse } from './orderHistory'
import type { FuturesOrderMessage } from './records'
import { calculatePercentFill, transformOpenOrderFromFutures } from './transforms'

describe('a symbol', () => {
  it.each([
    ['PF_XBTUSD', 'XBT/USD', 'Perp'],
    ['FF_BTCUSD_250328', 'XBT/USD', '28Mar25'],
    ['PF_ETHUSDT', 'ETHU/SDT', 'Perp'],
    ['PF_ABCDEFGUSDT', 'ABCDEFG/USDT', 'Perp'],
    ['FF_XBTUSD', 'XBT/USD', ''],
  ])('%s names the market %s %s', (symbol, pair, marketDescription) => {
    expect(parseFuturesSymbol(symbol)).toMatchObject({ pair, marketDescription })
  })

  it('may end with a tag, and is empty when it is none', () => {
    expect(parseFuturesSymbol('PF_XBTUSD_ABC')).toBeNull()
    expect(parseSymbol('PF_XBTUSD_ABC')).toMatchObject({ pair: 'XBT/USD', tag: 'ABC' })
    expect(parseSymbol('XBTUSD')).toEqual({ pair: '', baseCurrency: '', quoteCurrency: '' })
  })
})

it.each([
  [0.01, 2],
  [0.25, 1],
  [5, 0],
  [undefined, 20],
  [-1, 0],
])('a tick of %s gives prices %d decimals', (tickSize, priceDecimals) => {
  const marginLevels = [{ initialMargin: 0.02 }]
  expect(createFuturesSymbol({ symbol: ' pf_xbtusd ', tickSize, marginLevels })).toMatchObject({
    symbol: 'PF_XBTUSD',
    perpetual: true,
    maxLeverage: 50,
    priceDecimals,
  })
})

const ORDER: FuturesOrderMessage = {
  order_id: 'A',
  instrument: 'PF_XBTUSD',
  type: 'limit',
  limit_price: 100,
  stop_price: 90,
  qty: 3,
  filled: 1,
  direction: 0,
  time: 0,
  triggerSignal: 'spot',
}

it.each<[Partial<FuturesOrderMessage>, object]>([
  [{ type: 'lmt' }, { type: 'limit', price: 100, price2: null, size: 4, percentFill: 25, cost: 400 }],
  [{ type: 'stop' }, { type: 'stop-loss-limit', price: 90, price2: 100, trigger: 'index' }],
  [
    { type: 'stop', limit_price: 0 },
    { type: 'stop-loss', price: 90, price2: null, averagePrice: 90 },
  ],
  [
    {
      type: 'trailing_stop',
      limit_price: null,
      trailing_stop_options: { max_deviation: 2, unit: 'percent' },
    },
    { type: 'trailing-stop', trailingMaxDeviation: 2, trailingUnit: 'percent' },
  ],
])('an open order with %j reads as %j', (change, expected) => {
  expect(transformOpenOrderFromFutures({ ...ORDER, ...change })).toMatchObject(expected)
})

it('tells how much of an order has been filled', () => {
  expect(['0', '0.0001', '1'].map(filled => calculatePercentFill(filled, 3))).toEqual([0, 0.01, 33.33])
})

it('lists what became of each order, with the order as it then was', () => {
  const order = { uid: '1', tradeable: 'PF_XBTUSD', direction: 'Buy', quantity: '1', filled: '0' } as const
  const post = { ...order, orderType: 'Post' }
  const events = [
    { OrderPlaced: { order: post, reason: 'new' } },
    { OrderUpdated: { order: post, newOrder: { ...post, quantity: '2' } } },
    { OrderNotFound: {} },
    { OrderEditRejected: { order: post } },
  ]
  const elements = events.map((event, index) => ({ uid: String(index), timestamp: index, event }))
  expect(transformFuturesOrdersResponse({ elements })).toMatchObject([
    { id: '0', event: 'OrderPlaced', orderType: 'Limit', postOnly: true, reason: 'new' },
    { id: '1', event: 'OrderUpdated', quantity: '2' },
    { id: '3', event: 'OrderPlaced' },
  ])
})
