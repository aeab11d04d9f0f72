import { describe, expect, it } from 'vitest'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue, type NumberRecord } from '@veltra/framework/NumberValue'
import { startOrderForm } from '../testing'
import * as actions from '@veltra/order-form/draft/actions'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'

const value = (text: string) => new NumberValue(text)
const read = (record: NumberRecord | null) => record && new NumberValue(record).toString()

type Values = Record<string, string>
const record = (fields: Values) =>
  Object.fromEntries(Object.entries(fields).map(([field, text]) => [field, { value: text }]))

interface Case {
  rule: string
  form?: Partial<OrderForm>
  values?: Values
  action: Action
  amount: string | null
  total: string | null
  pair?: string
  ask?: number
}

const buyTrailing: Partial<OrderForm> = { orderType: 'trailing-stop', tradeType: 'buy' }
const sellTrailing: Partial<OrderForm> = { orderType: 'trailing-stop', tradeType: 'sell' }
const stopLimit: Partial<OrderForm> = { orderType: 'stop-loss-limit' }

it.each<Case>([
  {
    rule: 'the total follows the amount, without the faults of floats',
    values: { price: '0.1' },
    action: actions.setAmount('XBTUSD', value('0.3')),
    amount: '0.3',
    total: '0.03',
  },
  {
    rule: 'coins worth next to nothing keep all their digits',
    pair: 'SHIBUSD',
    values: { price: '1.234e-5' },
    action: actions.setTotal('SHIBUSD', value('1000000')),
    amount: '81037277147.48784',
    total: '1000000',
  },
  {
    rule: 'an amount that a number would write with an exponent is exact',
    values: { price: '50000' },
    action: actions.setAmount('XBTUSD', new NumberValue(1e-7)),
    amount: '0.0000001',
    total: '0.005',
  },
  {
    rule: 'no digit of a large total gets lost',
    values: { price: '98765.4' },
    action: actions.setAmount('XBTUSD', value('123456789.12345678')),
    amount: '123456789.12345678',
    total: '12193259160493.85825941',
  },
  {
    rule: 'an empty amount empties the total',
    values: { price: '2', total: '4' },
    action: actions.setAmount('XBTUSD', null),
    amount: null,
    total: null,
  },
  {
    rule: 'an empty total leaves the amount',
    values: { price: '2', amount: '2' },
    action: actions.setTotal('XBTUSD', null),
    amount: '2',
    total: null,
  },
  {
    rule: 'an emptied total stays empty while the offered price moves',
    form: { activeInput: 'total' },
    values: { amount: '2' },
    action: actions.setPrice('XBTUSD', value('9'), true),
    amount: '2',
    total: null,
  },
  {
    rule: 'a market order is valued at the ask',
    form: { orderType: 'market' },
    ask: 250.5,
    action: actions.setAmount('XBTUSD', value('2')),
    amount: '2',
    total: '501',
  },
  {
    rule: 'without a price the total of a market order stays',
    form: { orderType: 'market' },
    values: { total: '7' },
    action: actions.setAmount('XBTUSD', value('2')),
    amount: '2',
    total: '7',
  },
  {
    rule: 'the total follows the price when the amount drives',
    form: { activeInput: 'amount' },
    values: { amount: '2', total: '200' },
    action: actions.setPrice('XBTUSD', value('101')),
    amount: '2',
    total: '202',
  },
  {
    rule: 'the amount follows the price when the total drives',
    form: { activeInput: 'total' },
    values: { amount: '5', total: '500' },
    action: actions.setPrice('XBTUSD', value('200')),
    amount: '2.5',
    total: '500',
  },
  {
    rule: 'a price of zero buys nothing',
    form: { activeInput: 'total' },
    values: { amount: '5', total: '500' },
    action: actions.setPrice('XBTUSD', value('0')),
    amount: '5',
    total: '500',
  },
  {
    rule: 'a trigger price changes no value',
    form: stopLimit,
    values: { amount: '1', total: '5' },
    action: actions.setPrice('XBTUSD', value('9')),
    amount: '1',
    total: '5',
  },
  {
    rule: 'the total follows the limit behind a trigger',
    form: { ...stopLimit, activeInput: 'amount' },
    values: { amount: '2' },
    action: actions.setPrice2('XBTUSD', value('9')),
    amount: '2',
    total: '18',
  },
  {
    rule: 'the amount follows the limit behind a trigger',
    form: { ...stopLimit, activeInput: 'total' },
    values: { total: '18', price: '8' },
    action: actions.setPrice2('XBTUSD', value('9')),
    amount: '2',
    total: '18',
  },
  {
    rule: 'an order never costs another total than the one that was typed, also before its trigger is known',
    form: { ...stopLimit, activeInput: 'total' },
    values: { amount: '3', total: '18' },
    action: actions.setPrice2('XBTUSD', value('9')),
    amount: '2',
    total: '18',
  },
  {
    rule: 'another leverage starts anew',
    values: { amount: '1', total: '5' },
    action: actions.setLeverage('XBTUSD', 2),
    amount: null,
    total: null,
  },
  {
    rule: 'who buys with a trailing stop pays more',
    form: buyTrailing,
    values: { price: '100' },
    action: actions.setAmount('XBTUSD', value('2')),
    amount: '2',
    total: '210',
  },
  {
    rule: 'who sells with a trailing stop gets less',
    form: sellTrailing,
    values: { price: '100' },
    action: actions.setAmount('XBTUSD', value('2')),
    amount: '2',
    total: '190',
  },
  {
    rule: 'the total of a trailing stop leads back to its amount',
    form: sellTrailing,
    values: { price: '100' },
    action: actions.setTotal('XBTUSD', value('190')),
    amount: '2',
    total: '190',
  },
  {
    rule: 'a trailing stop follows its distance',
    form: { ...sellTrailing, activeInput: 'amount', trailingStopDeviationUnit: 'quote_currency' },
    values: { price: '100', amount: '2', total: '190' },
    action: actions.setTrailingStopMaxDeviation('XBTUSD', value('20')),
    amount: '2',
    total: '160',
  },
  {
    rule: 'the total leaves the distance of a trailing stop behind with its type',
    form: { ...sellTrailing, activeInput: 'amount' },
    values: { price: '100', amount: '2', total: '190' },
    action: actions.setOrderType('XBTUSD', 'limit'),
    amount: '2',
    total: '200',
  },
  {
    rule: 'the amount is worth the typed total when a trailing stop becomes a limit behind a trigger',
    form: { ...sellTrailing, activeInput: 'total' },
    values: { price: '100', amount: '2', total: '190' },
    action: actions.setOrderType('XBTUSD', 'stop-loss-limit'),
    amount: '1.9',
    total: '190',
  },
  {
    rule: 'the total is that of the price which stays when a limit behind a trigger goes',
    form: { ...stopLimit, activeInput: 'amount' },
    values: { price: '10', price2: '11', amount: '2', total: '22' },
    action: actions.setOrderType('XBTUSD', 'limit'),
    amount: '2',
    total: '20',
  },
])('$rule', ({ form, values = {}, action, pair = 'XBTUSD', ask, amount, total }) => {
  const { store, getForm } = startOrderForm(
    [actions.setOrderFormState(pair, { ...form, ...record(values) })],
    { pair, ticker: ask ? { ask } : undefined },
  )
  store.dispatch(action)
  expect([read(getForm().amount), read(getForm().total)]).toEqual([amount, total])
})

it('gives the distance of a trailing stop in the other unit, and back', () => {
  const { store, getForm } = startOrderForm([
    actions.setOrderFormState('XBTUSD', { ...sellTrailing, price: { value: '50000' } }),
  ])
  store.dispatch(actions.setTrailingStopMaxDeviationUnit('XBTUSD', 'quote_currency'))
  expect(read(getForm().trailingStopMaxDeviation)).toBe('2500')
  store.dispatch(actions.setTrailingStopMaxDeviationUnit('XBTUSD', 'percent'))
  expect(read(getForm().trailingStopMaxDeviation)).toBe('5')
})

describe('another order type', () => {
  const T = { value: '10' }
  const L = { value: '11' }

  it.each<[to: OrderForm['orderType'], from: Partial<OrderForm>, then: Partial<OrderForm>]>([
    ['stop-loss-limit', { price: T }, { price: null, price2: T, trigger: 'index' }],
    [
      'limit',
      { orderType: 'stop-loss-limit', price: T, price2: L },
      { price: T, price2: null, trigger: null, total: T },
    ],
    ['limit', { orderType: 'market', price: T, ioc: true }, { price: T, ioc: true }],
    ['market', { closeOrderType: 'stop-loss', trigger: 'index' }, { trigger: 'index' }],
    [
      'market',
      { postOnly: true, ioc: true, expirationDate: new Date() },
      { postOnly: false, ioc: false, expirationDate: null },
    ],
    [
      'trailing-stop',
      { price: T, trailingStopMaxDeviation: L, postOnly: true },
      { price: null, trailingStopMaxDeviation: { value: '5' }, postOnly: false },
    ],
    [
      'iceberg',
      { closeOrderType: 'limit', closePrice: T, postOnly: true, ioc: true },
      { closeOrderType: null, closePrice: null, postOnly: false, ioc: false },
    ],
    // The price of a settlement is that of the position, and no order's.
    ['iceberg', { orderType: 'settle-position', price: T }, { price: null, followsMarket: true }],
    [
      'settle-position',
      { price: T, trigger: 'last', closeOrderType: 'limit' },
      { price: null, trigger: 'last', closeOrderType: null, reduceOnly: true },
    ],
  ])('%s accepts what is left of the form', (orderType, from, then) => {
    const values = { amount: { value: '1' }, total: { value: '2' } }
    const { store, getForm } = startOrderForm([actions.setOrderFormState('XBTUSD', { ...from, ...values })])
    store.dispatch(actions.setOrderType('XBTUSD', orderType))
    expect(getForm()).toMatchObject({ orderType, ...values, ...then })
  })
})
