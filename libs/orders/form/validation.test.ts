import { beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions, ErrorActions, OpenOrdersActions, TradeBalancesActions } from '@veltra/api/apiSlice'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import { learnTime } from '@veltra/api/exchangeTime'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import { trackingService } from '@veltra/app-shared/tracking'
import type { Action } from '@veltra/framework/createAction'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import { setAssets, setPairs } from '@veltra/market-data/assets/actions'
import { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { startOrderForm } from '../testing'
import {
  orderValidationDone,
  setOrderFormErrors,
  setOrderFormState,
  validateOrder,
} from '@veltra/order-form/draft/actions'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import { orderFormErrorsSelector } from '@veltra/order-form/draft/selectors'
import { createValidateOrderEffects } from './validation.effects'

const trackEvent = vi.spyOn(trackingService, 'trackEvent').mockResolvedValue(undefined)
beforeEach(() => void trackEvent.mockClear())

const holding = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })
const WORLD: readonly Action[] = [
  setAssets([{ asset: 'XBT' }, { asset: 'USD', min_lot: '5' }] as Asset[], 'currency'),
  setPairs(
    [
      {
        name: 'XBTUSD',
        base_asset: 'XBT',
        quote_asset: 'USD',
        min_lot: '1',
        min_cost: '10',
        leverage_buy: [2],
        leverage_sell: [2],
      } as unknown as AssetPair,
    ],
    'currency',
  ),
  OpenOrdersActions.storeOpenOrders({}),
  BalancesActions.store(holding('USD', '1000'), holding('XBT', '50')),
]

const ORDERS_FAILED = ErrorActions.setApiError(FETCH_OPEN_ORDERS, new Error('No'))

const book = new OrderBook()
for (const price of [10, 20]) book.updateAsk(price, 1)
book.markInitialized()

const of = (value: number) => ({ value: String(value) })
/** Numbers stand for the records that a form holds. */
type Entered = { [Field in keyof OrderForm]?: OrderForm[Field] | number }
const fill = (form: Entered) =>
  Object.fromEntries(
    Object.entries(form).map(([field, value]) => [field, typeof value === 'number' ? of(value) : value]),
  ) as Partial<OrderForm>

const check = (form: Partial<OrderForm>, actions: readonly Action[] = []) => {
  const callbacks = { onValid: vi.fn(), onFatFinger: vi.fn() }
  const { store, dispatched } = startOrderForm(
    [...WORLD, ...actions, setOrderFormState('XBTUSD', { price: of(10), ...form })],
    { effects: createValidateOrderEffects(() => book) },
  )
  store.dispatch(validateOrder(callbacks))
  expect(dispatched.slice(1).map(({ type }) => type)).toEqual([
    setOrderFormErrors.type,
    orderValidationDone.type,
  ])
  return {
    calls: [callbacks.onValid.mock.calls.length, callbacks.onFatFinger.mock.calls.length],
    errors: orderFormErrorsSelector(store.getState()),
    events: trackEvent.mock.calls.map(([, properties]) => properties?.error),
  }
}

const iceberg = (displayVolume?: number): Entered => ({
  orderType: 'iceberg',
  tradeType: 'sell',
  amount: 30,
  total: 300,
  ...(displayVolume !== undefined && { displayVolume }),
})
const trailing = (
  trailingStopMaxDeviation: number,
  trailingStopDeviationUnit?: 'quote_currency',
): Entered => ({
  orderType: 'trailing-stop',
  tradeType: 'sell',
  amount: 1,
  total: 20_000,
  price: 20_000,
  trailingStopMaxDeviation,
  ...(trailingStopDeviationUnit && { trailingStopDeviationUnit }),
})
const closing = (closeTrailingStopMaxDeviation: number): Entered => ({
  amount: 1,
  total: 10,
  closeOrderType: 'trailing-stop',
  closeTrailingStopMaxDeviation,
})

it.each<[Entered, Record<string, string[]>, string[]]>([
  [
    { amount: 0.5, total: 5 },
    { amount: ['amount.belowMinimum'], total: ['total.costMinimum'] },
    ['below minimum', 'cost minimum'],
  ],
  [
    { amount: 0.5, total: 2000 },
    { amount: ['amount.belowMinimum'], total: ['amount.overBalance'] },
    ['below minimum', 'over balance'],
  ],
  [{ amount: 1 }, { total: ['total.costMinimum'] }, ['cost minimum']],
  [{ tradeType: 'sell', amount: 51, total: 510 }, { amount: ['amount.overBalance'] }, ['over balance']],
  [
    { orderType: 'settle-position', tradeType: 'sell', leverage: 2, amount: 51, total: 510 },
    { amount: ['amount.overBalance'] },
    ['over balance'],
  ],
  [{ amount: 1, total: 10, leverage: null }, {}, []],
  [iceberg(), { displayVolume: ['displayVolume.aboveMinAmount'] }, ['display volume']],
  [iceberg(2), { displayVolume: ['displayVolume.aboveMinAmount'] }, ['display volume']],
  [iceberg(2.5), {}, []],
  [
    { ...iceberg(1.56), amount: 23.4 },
    { displayVolume: ['displayVolume.aboveMinAmount'] },
    ['display volume'],
  ],
  [iceberg(31), { displayVolume: ['displayVolume.belowAmount'] }, ['display volume']],
  [trailing(0), { trailingStop: ['trailingStop.min'] }, ['trailing stop']],
  [trailing(50), {}, []],
  [trailing(50.1), { trailingStop: ['trailingStop.max'] }, ['trailing stop']],
  [trailing(19, 'quote_currency'), { trailingStop: ['trailingStop.min'] }, ['trailing stop']],
  [trailing(20, 'quote_currency'), {}, []],
  [{ ...trailing(0.0021, 'quote_currency'), total: 10, price: 2.1 }, {}, []],
  [trailing(10_000, 'quote_currency'), { trailingStop: ['trailingStop.max'] }, ['trailing stop']],
  [closing(0), { closeTrailingStop: ['trailingStop.min'] }, ['conditional close trailing stop']],
  [closing(60), { closeTrailingStop: ['trailingStop.max'] }, ['conditional trailing stop']],
  [
    { amount: 1, total: 10, expirationDate: new Date(0) },
    { timeInForce: ['timeInForce.past'] },
    ['expiration in the past'],
  ],
  [
    { amount: 1, total: 10, postOnly: true, ioc: true },
    { timeInForce: ['timeInForce.postOnly'] },
    ['post only and immediate'],
  ],
  [
    { orderType: 'market', amount: 1, total: 4, activeInput: 'total' },
    { total: ['total.costMinimum', 'total.belowMinimum'] },
    ['cost minimum'],
  ],
])('checks %o', (form, errors, events) => {
  const isValid = events.length === 0
  const withKeys = Object.fromEntries(
    Object.entries(errors).map(([field, keys]) => [
      field,
      keys.map(key => `CreateTrade.inlineErrors.${key}`),
    ]),
  )
  expect(check(fill(form))).toEqual({ errors: withKeys, events, calls: [isValid ? 1 : 0, 0] })
})

it('warns of an order that would sweep the book, or might while the book isn’t there', () => {
  const sendsAtOnce = (amount: number) =>
    check(fill({ orderType: 'market', amount, total: 30 })).calls[0] === 1
  expect([sendsAtOnce(1), sendsAtOnce(2)]).toEqual([true, false])
  book.isInitialized = false
  expect(sendsAtOnce(1)).toBe(false)
  book.isInitialized = true
})

it('warns of an order whose attached stop would follow at once', () => {
  const buy = (closePrice: number) =>
    check(fill({ amount: 1, total: 10, closeOrderType: 'stop-loss', closePrice })).calls
  expect([buy(9), buy(11)]).toEqual([
    [1, 0],
    [0, 1],
  ])
})

it('takes an order for expired by the exchange’s clock, whatever the device shows', () => {
  const inAnHour = new Date(Date.now() + 3_600_000)
  learnTime(Date.now() + 2 * 3_600_000)
  const { errors } = check({ ...fill({ amount: 1, total: 10 }), expirationDate: inAnHour })
  learnTime(Date.now())
  expect(errors).toEqual({ timeInForce: ['CreateTrade.inlineErrors.timeInForce.past'] })
})

it('asks for no free margin where an order can only close a position', () => {
  const position = storeBundledPositions({
    XBTUSD: { pair: 'XBTUSD', type: 'buy', volume: '0.5', volume_closed: '0', margin: '1', cost_open: '5' },
  } as never)
  const margin = TradeBalancesActions.storeTradeBalance({ free_margin: '0' } as never, 'USD')
  const trade = (tradeType: 'buy' | 'sell') =>
    check({ ...fill({ tradeType, amount: 1, total: 10 }), leverage: 2 }, [position, margin])
  expect(trade('sell')).toMatchObject({ errors: {}, calls: [1, 0] })
  expect(trade('buy').errors).toEqual({ total: ['CreateTrade.inlineErrors.amount.overMargin'] })
})

it.each<[what: string, amount: number, action: Action, isRefused: boolean]>([
  ['an asset that the account lacks', 1, BalancesActions.store({}, {}), true],
  ['a whole balance while the open orders can’t be loaded', 50, ORDERS_FAILED, false],
  ['more than that balance', 51, ORDERS_FAILED, true],
])('leaves only what it can’t know to the exchange: a sale of %s', (_what, amount, action, isRefused) => {
  const { errors } = check(fill({ tradeType: 'sell', amount, total: 10 * amount }), [action])
  expect(errors).toEqual(isRefused ? { amount: ['CreateTrade.inlineErrors.amount.overBalance'] } : {})
})
