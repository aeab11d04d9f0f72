import { expect, it } from 'vitest'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import type { Order } from '../order'
import { prettifyOrderSubmissionDescription } from '../prettifyOrderSubmissionDescription'
import type { Execution } from './Execution'
import {
  transformOpenOrderFromWebSocketsV2,
  transformPartialUpdateOpenOrderFromWebSocketsV2,
} from './fromExecutions'
import {
  transformClosedOrdersCollectionFromInternalApi,
  transformInternalApiOrder,
  transformOrderFromInternalApi,
} from './fromInternalApi'

const DETAILS: InternalApiOrder['details'] = {
  pair: 'BTC/USD',
  type: 'buy',
  order_type: 'limit',
  price: '50000',
  price2: '0',
  leverage: 'none',
  description: 'buy 2 XBTUSD @ limit 50000',
}
const RECORD: InternalApiOrder = {
  transaction_id: 7,
  status: 'open',
  open_time: '1700000000.5',
  start_time: '0',
  expire_time: '0',
  volume: '2',
  volume_executed: '0',
  price: '0',
  cost: '',
  fee: '0',
  details: DETAILS,
}

it.each<
  [rule: string, record: Partial<InternalApiOrder>, details: Partial<typeof DETAILS>, order: Partial<Order>]
>([
  [
    'a plain order',
    {},
    {},
    {
      orderId: '7',
      ticker: 'BTC/USD',
      pair: 'XBT/USD',
      price: 50000,
      price2: null,
      leverage: '',
      openedTime: new Date(1_700_000_000_500),
      startTime: undefined,
      expireTime: undefined,
      cost: null,
      fee: 0,
      percentFill: 0,
      trigger: null,
      conditionalClose: null,
      flags: {
        volumeInQuoteCurrency: false,
        feeInBaseCurrency: false,
        feeInQuoteCurrency: false,
        noMarketPriceProtection: false,
        postOnly: false,
        trailingUnit: 'quote_currency',
      },
    },
  ],
  ['what the exchange took away', { miscellaneous_flags: ['liquidated'] }, {}, { status: 'liquidated' }],
  [
    'a trigger that was touched',
    { miscellaneous_flags: ['touched'] },
    { order_type: 'take-profit-limit', price2: '51000', leverage: '5:1' },
    { triggered: true, trigger: 'last', price2: 51000, leverage: '5:1' },
  ],
  [
    'a distance in per cent',
    { stop_price: '47500', limit_price: '50000' },
    { order_type: 'trailing-stop', price: '+5%' },
    { price: 47500, peakOrTroughPrice: 50000, trailingMaxDeviation: 5, trailingUnit: 'percent' },
  ],
  [
    'a distance in the quote asset',
    { trigger: 'index' },
    { order_type: 'trailing-stop', price: '-25' },
    { trailingMaxDeviation: 25, trailingUnit: 'quote_currency', trigger: 'index' },
  ],
  ['a part', { volume_executed: '0.5', price: '50000' }, {}, { percentFill: 25, volumeExecuted: 0.5 }],
  [
    'a part of a sum of money',
    { volume: '1000', volume_executed: '0.01', price: '50000', order_flags: ['viqc'] },
    {},
    { percentFill: 50 },
  ],
  [
    'a small sum that has bought all that it can',
    { volume: '5', volume_executed: '0.00009999', price: '50000.4', order_flags: ['viqc'] },
    {},
    { percentFill: 100 },
  ],
  [
    'a sum whose price is rounded down',
    { volume: '900', volume_executed: '110783850', price: '0.00000813', order_flags: ['viqc'] },
    {},
    { percentFill: 100 },
  ],
  [
    'an order that follows',
    {},
    { close: 'close position @ stop loss 40000' },
    { conditionalClose: 'stop loss 40000' },
  ],
])("reads from the exchange's records %s", (_what, record, details, order) => {
  expect(
    transformOrderFromInternalApi({ ...RECORD, ...record, details: { ...DETAILS, ...details } }),
  ).toMatchObject(order)
})

it('reads closed orders, but for those without details', () => {
  const closed = { ...RECORD, close_time: '1700000060', stop_price: '9', reason: 'User requested' }
  const orders = [closed, { ...RECORD, transaction_id: 'B', details: undefined as never }]
  const read = { base: 'XBT', quote: 'USD', closedTime: new Date(1_700_000_060_000), triggerPrice: 9 }
  expect(transformInternalApiOrder(orders)).toMatchObject([read])
  expect(transformInternalApiOrder(undefined)).toEqual([])
  expect(Object.keys(transformClosedOrdersCollectionFromInternalApi(orders))).toEqual(['7'])
})

const EXECUTION: Execution = {
  order_id: 'A',
  symbol: 'BTC/USD',
  side: 'sell',
  order_type: 'limit',
  order_status: 'new',
  order_qty: 2,
  limit_price: 50000,
  timestamp: '2023-11-14T22:13:20Z',
  cum_qty: 0,
  cum_cost: 0,
}

it.each<[what: string, execution: Partial<Execution>, order: Partial<Order>]>([
  [
    'a plain order',
    {},
    {
      ticker: 'XBTUSD',
      pair: 'XBT/USD',
      side: 'sell',
      price: 50000,
      price2: null,
      leverage: '',
      fee: null,
      volumeExecuted: null,
      cost: null,
      trigger: null,
      triggered: false,
      percentFill: 0,
      openedTime: new Date(1_700_000_000_000),
    },
  ],
  [
    'a stop with a limit, on margin',
    {
      order_type: 'stop-loss-limit',
      margin: true,
      triggers: { price: 49000, reference: 'index', status: 'triggered' },
      contingent: { order_type: 'limit', limit_price: 60000 },
    },
    {
      price: 49000,
      price2: 50000,
      leverage: '5:1',
      trigger: 'index',
      triggered: true,
      conditionalClose: 'limit',
      contingent: { orderType: 'limit', price: '60000' },
    },
  ],
  [
    'a trailing stop',
    {
      order_type: 'trailing-stop',
      triggers: { price: -3, price_type: 'pct', peak_price: 51000 },
      contingent: { order_type: 'trailing-stop', trigger_price: 5, price_type: 'pct' },
    },
    {
      contingent: { orderType: 'trailing-stop', price: '5%' },
      price: 49470,
      trailingMaxDeviation: 3,
      trailingUnit: 'percent',
      peakOrTroughPrice: 51000,
      trigger: 'last',
    },
  ],
  [
    'a trailing stop above the market',
    { side: 'buy', order_type: 'trailing-stop', triggers: { price: 25.5, peak_price: 50000 } },
    { price: 50025.5, trailingMaxDeviation: 25.5, trailingUnit: 'quote_currency' },
  ],
  ['a fee', { fees: { asset: 'BTC', qty: 0.1 } }, { fee: 0.1 }],
  [
    'an order for a sum, sized by the sum',
    { cash_order_qty: 1000, order_qty: 1000, cum_qty: 0.01, avg_price: 50000 },
    { percentFill: 50 },
  ],
  [
    'an order for a sum, sized by what it buys',
    { cash_order_qty: 1000, order_qty: 0.02, cum_qty: 0.01, avg_price: 50000 },
    { percentFill: 50 },
  ],
])('reads from the private feed %s', (_what, execution, order) => {
  expect(transformOpenOrderFromWebSocketsV2({ ...EXECUTION, ...execution }, '5:1')).toMatchObject(order)
})

it('tells from the feed in which asset the fee is paid', () => {
  const read = (fees?: Execution['fees']) => {
    const { flags } = transformOpenOrderFromWebSocketsV2({ ...EXECUTION, fees }, '')
    return [flags.feeInBaseCurrency, flags.feeInQuoteCurrency]
  }
  expect([read(), read({ asset: 'BTC' }), read({ asset: 'USD' })]).toEqual([
    [false, true],
    [true, false],
    [false, true],
  ])
})

it.each<[what: string, update: Partial<Execution>, changes: Partial<Order>]>([
  ['a status', { order_status: 'partially_filled' }, { status: 'partially_filled' }],
  [
    'a fill, measured by the size until now',
    { order_qty: 4, cum_qty: 1, avg_price: 50000, cum_cost: 50000, fees: { asset: 'USD', qty: 80 } },
    { size: 4, volumeExecuted: 1, averagePrice: 50000, percentFill: 50, cost: 50000, fee: 80 },
  ],
  ['a price without an amount', { avg_price: 50000 }, { averagePrice: 50000, percentFill: 0 }],
  ['a trigger', { triggers: { status: 'triggered' } }, { triggered: true }],
])('changes only what the feed tells anew: %s', (_what, update, changes) => {
  const order = transformOrderFromInternalApi(RECORD)
  expect(transformPartialUpdateOpenOrderFromWebSocketsV2({ order_id: '7', ...update }, order)).toEqual({
    ...order,
    ...changes,
  })
})

it('lets a trailing stop move along with the best price that the market has had', () => {
  const triggers = { price: 5, price_type: 'pct', peak_price: 50_000 }
  const execution: Execution = { ...EXECUTION, side: 'sell', order_type: 'trailing-stop', triggers }
  const order = transformOpenOrderFromWebSocketsV2(execution, '')
  const update = { order_id: '7', triggers: { peak_price: 80_000 } }
  expect(transformPartialUpdateOpenOrderFromWebSocketsV2(update, order)).toEqual({
    ...order,
    peakOrTroughPrice: 80_000,
    price: 76_000,
  })
})

it.each([
  ['buy 2 XBTUSD @ limit 5', 'Buy 2 BTCUSD @ limit 5'],
  ['2 XDG for XBT', '2 DOGE for BTC'],
  ['', ''],
])('puts "%s" in the words of users', (description, shown) => {
  expect(prettifyOrderSubmissionDescription(description)).toBe(shown)
})
