import { describe, expect, it } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { signOut } from '@veltra/framework/signOut'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { startOrderForm } from '../testing'
import * as actions from '@veltra/order-form/draft/actions'
import { initializeOrderForm, type OrderForm } from '@veltra/order-form/draft/OrderForm'
import { ExpirationDateTransform } from '@veltra/order-form/draft/persistence'

const DATE = new Date('2030-01-02T03:04:05Z')
const value = (text: string) => new NumberValue(text)
const { setOrderFormState } = actions
const fill = (fields: Partial<OrderForm>) => setOrderFormState('XBTUSD', fields)
const ENTERED = { amount: { value: '1' }, total: { value: '9' }, price: { value: '9' } }

it.each<[rule: string, before: Partial<OrderForm>, action: Action, after: Partial<OrderForm>]>([
  [
    'a new side starts with empty values',
    ENTERED,
    actions.setTradeType('XBTUSD', 'sell'),
    { activeInput: 'amount', amount: null, total: null, price: { value: '9' } },
  ],
  [
    'without a price only the value that drives stays',
    { ...ENTERED, activeInput: 'total' },
    actions.setPrice('XBTUSD', null),
    { price: null, amount: null, total: { value: '9' } },
  ],
  [
    'without a price nothing stays when neither value drives',
    ENTERED,
    actions.setPrice('XBTUSD', undefined),
    { amount: null, total: null },
  ],
  [
    'a trigger drives neither',
    { ...ENTERED, orderType: 'stop-loss-limit' },
    actions.setPrice('XBTUSD', null),
    { ...ENTERED, price: null },
  ],
  [
    'a limit price that the user has entered beside a trigger no longer follows the market',
    { orderType: 'stop-loss-limit', followsMarket: true },
    actions.setPrice2('XBTUSD', value('9')),
    { price2: { value: '9' }, followsMarket: false },
  ],
  [
    'what is no number empties a field',
    ENTERED,
    actions.setPrice2('XBTUSD', new NumberValue(Number.NaN)),
    { price2: null },
  ],
  [
    'only margin orders reduce',
    { reduceOnly: true },
    actions.setLeverage('XBTUSD', null),
    { reduceOnly: false },
  ],
  [
    'margin orders take the leverage of their side',
    { tradeType: 'buy', leverage: 5 },
    actions.setTradeType('XBTUSD', 'sell'),
    { leverage: 2 },
  ],
  [
    'margin orders go on reducing',
    { reduceOnly: true },
    actions.setLeverage('XBTUSD', 3),
    { reduceOnly: true },
  ],
  [
    'what trades at once has no end',
    { expirationDate: DATE },
    actions.setIoc('XBTUSD'),
    { expirationDate: null },
  ],
  ['what has an end can wait', { ioc: true }, actions.setExpirationDate('XBTUSD', DATE), { ioc: false }],
  [
    'a close order with a limit keeps both prices',
    { closePrice: { value: '1' }, closePrice2: { value: '2' } },
    actions.setCloseOrderType('XBTUSD', 'stop-loss-limit'),
    { closePrice: { value: '1' }, closePrice2: { value: '2' }, trigger: 'index' },
  ],
  [
    'a close order without a limit keeps its one price',
    { closePrice: { value: '1' }, closePrice2: { value: '2' }, trigger: 'last' },
    actions.setCloseOrderType('XBTUSD', 'take-profit'),
    { closePrice: { value: '1' }, closePrice2: null, trigger: 'last' },
  ],
  [
    'without a close order there is nothing to trigger',
    { closeOrderType: 'stop-loss', closePrice: { value: '1' }, trigger: 'index' },
    actions.setCloseOrderType('XBTUSD', null),
    { closePrice: null, trigger: null },
  ],
])('%s', (_rule, before, action, after) => {
  const { store, getForm } = startOrderForm([fill(before)])
  store.dispatch(action)
  expect(getForm()).toMatchObject(after)
})

it.each([
  ['A', 'market'],
  ['B', 'limit'],
] as const)('starts and resets forms with the type of variant %s', (variant, orderType) => {
  const { store, getForm } = startOrderForm()
  store.dispatch(setFeatureFlags({ defaultOrderTypeExperiment: variant }))
  store.dispatch(actions.setOrderFormAssetPairId('SHIBUSD'))
  expect(getForm().orderType).toBe(orderType)

  store.dispatch(setOrderFormState('SHIBUSD', { orderType: 'iceberg', amount: { value: '1' } }))
  store.dispatch(actions.resetOrderForm('SHIBUSD'))
  expect(getForm()).toMatchObject({ orderType, amount: null })
})

it('keeps the form of each market until the user no longer wants that or signs out', () => {
  const { store, getState, getForm } = startOrderForm([fill(ENTERED)])
  store.dispatch(actions.setOrderFormAssetPairId('SHIBUSD'))
  store.dispatch(actions.setOrderFormAssetPairId('XBTUSD'))
  store.dispatch(actions.setPersistOrderFormDetails(true))
  expect(getForm()).toMatchObject(ENTERED)
  store.dispatch(actions.setPersistOrderFormDetails(false))
  expect(getForm()).toEqual(initializeOrderForm())

  store.dispatch(fill(ENTERED))
  store.dispatch(actions.setTradingTfa('123456'))
  store.dispatch(signOut('Valid'))
  expect(getState().spotCreateOrder).toMatchObject({ orderForms: {}, tradingTfa: null })
})

it.each([
  ['its ticket is closed', setShowTradeTicket(false)],
  ['it is placed, or the market is left', actions.leaveSideForm('XBTUSD', 'closing')],
])('gives the draft back that an order to end a position has stood in front of, once %s', (_when, leave) => {
  const { store, getState, getForm } = startOrderForm([fill(ENTERED)])
  const draft = getForm()
  store.dispatch(actions.openSideForm('XBTUSD', 'closing'))
  store.dispatch(fill({ orderType: 'market', leverage: 5, amount: { value: '3' } }))
  store.dispatch(actions.setAmount('XBTUSD', value('2')))
  expect(getForm()).toMatchObject({ orderType: 'market', leverage: 5, amount: { value: '2' } })
  // What is stored is the draft alone.
  expect(getState().spotCreateOrder.orderForms.XBTUSD).toEqual(draft)
  store.dispatch(leave)
  expect(getForm()).toEqual(draft)
})

it.each([
  actions.createOrderSuccess('limit', 'XBT/USD'),
  actions.createOrderError('Refused'),
  actions.successEditOrder('A', 'B'),
])('sends a second factor with one request only: $type', action => {
  const { store, getState } = startOrderForm([actions.setTradingTfa('123456')])
  store.dispatch(action)
  expect(getState().spotCreateOrder.tradingTfa).toBeNull()
})

describe('errors', () => {
  const errors = { amount: ['low'], price: ['high'], total: ['low'] }

  it.each<[action: Action, left: string[]]>([
    [actions.setAmount('XBTUSD', value('1')), ['price', 'total']],
    [actions.setAmount('XBTUSD', value('1'), true), ['amount', 'price', 'total']],
    [actions.setPrice('XBTUSD', value('1')), ['amount', 'total']],
    [actions.setTotal('XBTUSD', value('1'), true), ['amount', 'price']],
    [actions.setTrailingStopMaxDeviation('XBTUSD', value('1')), []],
    [actions.setOrderType('XBTUSD', 'limit'), ['amount', 'price', 'total']],
    [actions.setOrderType('XBTUSD', 'market'), []],
    [setShowTradeTicket(true), ['amount', 'price', 'total']],
    [setShowTradeTicket(false), []],
  ])('go with what caused them: %o', (action, left) => {
    const { store, getState } = startOrderForm([actions.setOrderFormErrors(errors)])
    store.dispatch(action)
    expect(Object.keys(getState().spotCreateOrder.errors)).toEqual(left)
  })
})

it('brings stored forms back with their dates, triggers by the index, and no price that only the app suggested', () => {
  const form = { ...initializeOrderForm({ orderType: 'stop-loss' }), trigger: 'last', expirationDate: DATE }
  const others = {
    limit: { orderType: 'limit', trigger: 'last', expirationDate: 'soon' },
    closed: { closeOrderType: 'stop-loss', trigger: 'index' },
    untouched: { ...ENTERED, activeInput: 'amount', followsMarket: true },
  }
  const stored = JSON.parse(JSON.stringify({ form, ...others }))
  const restored = ExpirationDateTransform.out(stored, 'orderForms', {})
  expect(restored).toEqual({
    form: { ...form, trigger: 'index' },
    limit: initializeOrderForm(),
    closed: { ...initializeOrderForm(), ...others.closed },
    untouched: { ...initializeOrderForm(), activeInput: 'amount', amount: ENTERED.amount },
  })
})

it('drops what is no form alone, and none in which a field was emptied', () => {
  const emptied = { ...initializeOrderForm(), trailingStopMaxDeviation: null }
  const stored = JSON.parse(JSON.stringify({ emptied, odd: { amount: 5 }, no: null }))
  expect(ExpirationDateTransform.out(stored, 'orderForms', {})).toEqual({ emptied })
  expect(ExpirationDateTransform.out(null as never, 'orderForms', {})).toEqual({})
})
