/*
 * Puts order form drafts into a state and checks what the selectors make of them: the request to
 * send, the summary to show, validity, required margin and the changes to an open order. The
 * `start` helper builds that state from a form, further actions and a pair, and the tables of
 * cases then vary a few fields each. Estimates of fees and the questions whether an order trades
 * or is set off at once are plain functions, so they are called directly with numbers. One long
 * position of 1.5 serves wherever an order may reduce or close something.
 */
import { expect, it } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { storeOpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import { storeTradeVolume } from '@veltra/api/apiSlice/actions/tradeVolume'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { tickersService } from '@veltra/market-data/tickers/service'
import { marginSetUserFlags } from '@veltra/margin/account/actions'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import { transformOpenOrdersCollectionFromInternalApi } from '../openOrders/fromInternalApi'
import { startOrderForm } from '../testing'
import { setOrderFormState } from '@veltra/order-form/draft/actions'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import { editOrderSummarySelector } from './editSummary'
import { estimatedFee } from './estimatedFee'
import { isValidOrderSelector } from './isValidOrder'
import { requiredMarginSelector } from './margin'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import type { OrderForm } from '@veltra/order-form/draft/OrderForm'
import { orderParamsSelector } from './orderParams'
import { orderSummarySelector } from './summary'
import { isCloseSetOff, isSetOff } from './isSetOff'
import { tradesAtOnce } from './tradesAtOnce'

/**
 * The form keeps its numbers as records with a text in `value`, so tests can pass texts such as
 * "1e-7" exactly as written.
 */
const of = (value: string) => ({ value })
/**
 * The feature flag and the flag of the user are set together here. The case that uses them expects
 * `margin: true` where the same form otherwise sends "3:1" as its leverage.
 */
const smv2 = [
  setFeatureFlags({ isSMv2Enabled: true } as never),
  marginSetUserFlags({ smv2_enabled: true } as never),
]
/**
 * Of a volume of 2, 0.5 is closed, which leaves 1.5 open. That 1.5 is the cap which later cases
 * expect, and with a `cost_open` of 30 it gives their settling price of 20.
 */
const longPosition = storeBundledPositions({
  XBTUSD: { pair: 'XBTUSD', type: 'buy', volume: '2', volume_closed: '0.5', margin: '10', cost_open: '30' },
} as never)

/**
 * A form without an amount gets 0.5, since the fields of the case are spread over that default.
 * The form is stored for the same pair that is opened, and the further actions follow it in the
 * list.
 */
const start = (form: Partial<OrderForm>, actions: readonly Action[] = [], pair = 'XBTUSD') =>
  startOrderForm([setOrderFormState(pair, { amount: of('0.5'), ...form }), ...actions], { pair }).getState()

/**
 * One row of the table of requests: the draft and state that go in, and what the request must and
 * must not hold.
 */
interface Case {
  /**
   * Also the title of the test, through "$rule".
   */
  rule: string
  form: Partial<OrderForm>
  actions?: readonly Action[]
  pair?: string
  /**
   * Compared as a subset, so a field that is merely unexpected does not fail here. Name it in
   * `without` to rule it out.
   */
  sends: Record<string, unknown>
  /** Fields that the request must not have. */
  without?: string
}

it.each<Case>([
  {
    rule: 'a buyer pays the fee in the quote asset, and a market order names no price',
    form: { orderType: 'market', price: of('9') },
    sends: {
      pair: 'XBTUSD',
      direction: 'buy',
      volume: '0.5',
      volume_in_quote: false,
      fee_in_base: false,
      fee_in_quote: true,
    },
    without: 'price price2 leverage margin reduce_only trigger otp close expire_time post_only',
  },
  {
    rule: 'who sells all that they have pays the fee out of what it brings',
    form: { orderType: 'market', tradeType: 'sell', total: of('100'), feeCurrency: 'base' },
    actions: [
      BalancesActions.store({ XBT: { asset: 'XBT', balance: '0.5', has_history: true } }, {}),
      setOpenOrdersWs({}, { replace: true }),
      storeTradeVolume({ currency: 'USD', volume: '0', fees: { XBTUSD: { fee: '0.2' } } } as never),
    ],
    sends: { fee_in_base: false, fee_in_quote: true },
  },
  {
    rule: 'who borrows a coin to sell it pays the fee out of what it brings',
    form: { orderType: 'market', tradeType: 'sell', leverage: 2, total: of('100') },
    actions: [
      BalancesActions.store({ USD: { asset: 'USD', balance: '500', has_history: true } }, {}),
      setOpenOrdersWs({}, { replace: true }),
      storeTradeVolume({ currency: 'USD', volume: '0', fees: { XBTUSD: { fee: '0.2' } } } as never),
    ],
    sends: { fee_in_base: false, fee_in_quote: true },
  },
  {
    rule: 'who spends a sum of money at the market sends that sum',
    form: { orderType: 'market', activeInput: 'total', total: of('100') },
    sends: { volume: '100', volume_in_quote: true },
  },
  {
    rule: 'who sells at the market always sends an amount',
    form: { orderType: 'market', tradeType: 'sell', activeInput: 'total', total: of('100') },
    sends: { volume: '0.5', volume_in_quote: false, fee_in_base: true, fee_in_quote: false },
  },
  {
    rule: 'the chosen currency of the fee wins',
    form: { tradeType: 'sell', feeCurrency: 'quote' },
    sends: { fee_in_base: false, fee_in_quote: true },
  },
  {
    rule: 'no decimal has an exponent',
    form: { amount: of('1e-7'), price: of('1.5e-9') },
    sends: { volume: '0.0000001', price: '0.0000000015' },
  },
  {
    rule: 'a trailing stop sends its distance in per cent, for both sides with a plus',
    form: { orderType: 'trailing-stop', tradeType: 'sell', price: of('9') },
    sends: { price: '+5%' },
  },
  {
    rule: 'a trailing stop sends its distance in the quote asset',
    form: {
      orderType: 'trailing-stop',
      trailingStopMaxDeviation: of('120'),
      trailingStopDeviationUnit: 'quote_currency',
      trigger: 'last',
    },
    sends: { price: '+120', trigger: 'last' },
  },
  {
    rule: 'a margin order sends its leverage',
    form: { leverage: 3, reduceOnly: true },
    sends: { leverage: '3:1', reduce_only: true },
    without: 'margin',
  },
  {
    rule: 'by the newer rules a margin order has no leverage',
    form: { leverage: 3 },
    actions: smv2,
    sends: { margin: true },
    without: 'leverage reduce_only',
  },
  {
    rule: 'what makes a position smaller only reduces',
    form: { leverage: 2, tradeType: 'sell' },
    actions: [longPosition],
    sends: { reduce_only: true },
  },
  {
    rule: 'a spot order leaves positions alone',
    form: { tradeType: 'sell', reduceOnly: true },
    actions: [longPosition],
    sends: {},
    without: 'reduce_only',
  },
  {
    rule: 'a market without an index has no trigger signal',
    form: {},
    pair: 'SHIBUSD',
    sends: { trigger: null },
  },
  {
    rule: 'a close order has prices and the signal of the form',
    form: { closeOrderType: 'stop-loss-limit', closePrice: of('8'), closePrice2: of('7'), trigger: 'index' },
    sends: { close: { order_type: 'stop-loss-limit', price: '8', price2: '7' }, trigger: 'index' },
  },
  {
    rule: 'a close order that trails has a distance',
    form: { closeOrderType: 'trailing-stop', trigger: 'index' },
    sends: { close: { order_type: 'trailing-stop', price: '+5%' } },
  },
  {
    rule: 'settling a position takes no price and no close order',
    form: {
      orderType: 'settle-position',
      price: of('9'),
      price2: of('9'),
      closeOrderType: 'limit',
      closePrice: of('9'),
      trigger: 'index',
    },
    sends: { order_type: 'settle-position' },
    without: 'price price2 close trigger',
  },
  {
    rule: 'an end is rounded up to a second',
    form: { expirationDate: new Date(1_900_000_000_600) },
    sends: { expire_time: '1900000001' },
  },
  {
    rule: 'an end is rounded down to a second',
    form: { expirationDate: new Date(1_900_000_000_400) },
    sends: { expire_time: '1900000000' },
  },
  {
    rule: 'an iceberg shows its tip',
    form: { orderType: 'iceberg', displayVolume: of('0.1') },
    sends: { display_volume: '0.1' },
  },
  {
    rule: 'only icebergs hide anything',
    form: { displayVolume: of('0.1'), ioc: true, postOnly: true },
    sends: { time_in_force: 'IOC', post_only: true },
    without: 'display_volume',
  },
])('$rule', ({ form, actions, pair, sends, without = '' }) => {
  // The round trip through JSON drops fields that are undefined and keeps those that are null. So
  // the checks see the body as it would be serialised, and `trigger: null` differs from no trigger
  // at all.
  const body = JSON.parse(JSON.stringify(orderParamsSelector(start(form, actions, pair))))
  expect(body).toMatchObject(sends)
  // Without a list, splitting the empty text gives one empty name, which is no field of the body,
  // so the check passes. Comparing the filtered names with an empty list makes a failure show
  // which fields were there.
  expect(without.split(' ').filter(field => field in body)).toEqual([])
})

// With an amount of 2 and a total of 100, the limit order takes the maker rate: 0.16% of 100 is
// 0.16. The market order takes the taker rate and comes to 0.26. In the base asset the rate
// applies to the amount instead: 0.16% of 2 is 0.0032.
it.each([
  ['limit', 'quote', '0.16'],
  ['market', 'quote', '0.26'],
  ['limit', 'base', '0.0032'],
] as const)('estimates the fee of a %s order in the %s asset', (type, currency, fee) => {
  const [amount, total] = [new NumberValue(2), new NumberValue(100)]
  // Both rates are optional, so that one helper covers known fees as well as fees that have not
  // been loaded.
  const estimate = (taker?: { fee: string }, maker?: { fee: string }) =>
    estimatedFee(amount, total, type, currency, taker, maker)?.toString()
  expect(estimate({ fee: '0.26' }, { fee: '0.16' })).toBe(fee)
  // Unknown rates must give no estimate rather than a fee of zero.
  expect(estimate()).toBeUndefined()
})

// The market stands at 99 to 101. A buy trades once its price reaches the ask of 101, a sell once
// it reaches the bid of 99. Post-only turns the same sell at 99 into one that doesn't trade at
// once, while an immediate order counts as trading even at 200.
it.each([
  ['buy', 'limit', { price: 101 }, true],
  ['buy', 'limit', { price: 100 }, false],
  ['sell', 'limit', { price: 99 }, true],
  ['sell', 'limit', { price: 99, postOnly: true }, false],
  ['sell', 'limit', { price: 200, ioc: true }, true],
  ['sell', 'stop-loss-limit', { price: 90, price2: 89 }, true],
  ['sell', 'take-profit-limit', { price: 120, price2: 121 }, false],
] as const)(
  'knows whether a %s with a %s order trades at once: %o',
  (tradeType, orderType, terms, expected) => {
    // The terms come last so that a row can override the two flags, which are off by default.
    const order = { tradeType, orderType, postOnly: false, ioc: false, ...terms }
    expect(tradesAtOnce(order, { bid: 99, ask: 101 })).toBe(expected)
  },
)

// Against an index of 100, a sell stop at 110 is already reached and one at 90 is not;
// take-profits work the other way round. Limit orders need more than a touch: a sell at 98 doesn't
// count although the market is above it, while one at 90 does.
it.each([
  ['sell', 'stop-loss', 110, true],
  ['sell', 'stop-loss', 90, false],
  ['buy', 'stop-loss-limit', 90, true],
  ['sell', 'take-profit', 110, false],
  ['buy', 'take-profit', 110, true],
  ['sell', 'limit', 90, true],
  ['sell', 'limit', 98, false],
  ['buy', 'limit', 110, true],
  ['buy', 'limit', 90, false],
] as const)(
  'knows whether the market has set off a %s with a %s order at %d',
  (tradeType, orderType, price, isReached) => {
    const order = { tradeType, orderType, price, trigger: 'index' }
    // The last price of 1 is far from the index on purpose of the signal: a sell stop at 90 would
    // be reached at 1, but not at 100. Reading the wrong price therefore breaks a row.
    expect(isSetOff(order, { price: 1, indexPrice: 100 })).toBe(isReached)
  },
)

// The order that follows has the opposite side. After a sell at 100 comes a buy, whose stop at 90
// is already passed, while a stop at 110 still waits. After a buy at 100 comes a sell, and its
// stop at 90 lies below the price.
it.each([
  ['sell', 90, true],
  ['sell', 110, false],
  ['buy', 90, false],
] as const)(
  'knows whether the stop at %2$d that is to follow a %1$s at 100 follows at once',
  (tradeType, stop, expected) => {
    const closingCondition = { orderType: 'stop-loss', price: stop } as const
    expect(isCloseSetOff({ tradeType, price: 100, closingCondition })).toBe(expected)
  },
)

it('sums up an empty form in zeros, and nothing before its market is known', () => {
  // A missing amount must still give numbers, so that whoever shows the summary needs no special
  // case for an empty form.
  expect(orderSummarySelector(start({ amount: null }))).toMatchObject({
    base: 'XBT',
    quote: 'USD',
    amount: 0,
    total: 0,
    price: 0,
    feeCurrency: 'USD',
  })
  // The pair is unknown here, so there are no assets to name and the whole summary is undefined.
  expect(orderSummarySelector(start({}, [], 'NOTHING'))).toBeUndefined()
})

it('sums up an open order with what the user changes', () => {
  // Written as the exchange reports it: the pair is "BTC/USD" and the leverage "5:1". The summary
  // has to come out with XBT and the number 5, which covers the transformation as well as the
  // selector.
  const order = {
    transaction_id: 'A',
    status: 'open',
    open_time: '1700000000',
    volume: '2',
    order_flags: ['fciq', 'post'],
    details: {
      pair: 'BTC/USD',
      type: 'sell',
      order_type: 'limit',
      price: '50',
      price2: '0',
      leverage: '5:1',
    },
  } as unknown as InternalApiOrder
  // Makers and takers share one rate in these tests, so the expected fee doesn't hang on whether
  // the order would trade at once.
  const fees = { XBTUSD: { fee: '0.16' } }
  const state = start({}, [
    storeOpenOrders(transformOpenOrdersCollectionFromInternalApi([order])),
    storeTradeVolume({ currency: 'USD', volume: '0', fees, fees_maker: fees }),
  ])
  // These are raw texts of the input fields. "1,5" is no number to the parser and becomes 0, while
  // "1e-7" is read as it stands. The fee is 0.16% of the typed total of 100.
  const summarize = (orderId: string) =>
    editOrderSummarySelector(state, {
      orderId,
      amount: '2',
      total: '100',
      price: '1,5',
      displayVolume: '1e-7',
    })
  expect(summarize('A')).toMatchObject({
    base: 'XBT',
    tradeType: 'sell',
    amount: 2,
    price: 0,
    displayVolume: 1e-7,
    feeEstimation: 0.16,
    feeCurrency: 'USD',
    leverage: 5,
    postOnly: true,
  })
  // An order that isn't among the open ones, for instance because it has just ended, has no
  // summary.
  expect(summarize('B')).toBeUndefined()
})

// Of an amount of 2 with 0.5 traded, 1.5 is left, and the total shrinks along with it from 100 to
// 75. A reduce-only sell is cut to the 1.5 of the position, whereas the same order without that
// flag keeps its full 2.
it.each([
  ['a part was traded', { volumeExecuted: 0.5 }, [], { amount: 1.5, total: 75, tradedBefore: 0.5 }],
  ['it only closes', { reduceOnly: true }, [longPosition], { amount: 1.5, effectOnPosition: 'closes' }],
  ['it may open a position', {}, [longPosition], { amount: 2, total: 100, effectOnPosition: undefined }],
])('shows how much is left to trade of a changed order: %s', (_when, change, actions, expected) => {
  // The change is spread last, so each row adds only what sets its order apart.
  const order = { type: 'limit', side: 'sell', pair: 'XBT/USD', leverage: '2:1', flags: {}, ...change }
  const orders = setOpenOrdersWs({ A: order as Order }, { replace: true })
  const edited = { orderId: 'A', amount: '2', total: '100', price: '50' }
  expect(editOrderSummarySelector(start({}, [orders, ...actions]), edited)).toMatchObject(expected)
})

// Only what the order type uses is required. A missing total matters just when the total is the
// active input, a limit needs a price above zero however small, and a stop-limit needs both
// prices. A closing limit lacks its price here, while a closing trailing stop has the default
// distance of the form.
it.each<[form: Partial<OrderForm>, isValid: boolean]>([
  [{ orderType: 'market' }, true],
  [{ orderType: 'market', amount: of('0') }, false],
  [{ orderType: 'market', total: null }, true],
  [{ orderType: 'market', total: null, activeInput: 'total' }, false],
  [{ orderType: 'limit' }, false],
  [{ orderType: 'limit', price: of('1e-9') }, true],
  [{ orderType: 'stop-loss-limit', price: of('9') }, false],
  [{ orderType: 'stop-loss-limit', price: of('9'), price2: of('8') }, true],
  [{ orderType: 'market', closeOrderType: 'limit' }, false],
  [{ orderType: 'market', closeOrderType: 'trailing-stop' }, true],
])('wants all that an order needs: %o', (form, isValid) => {
  expect(isValidOrderSelector(start(form))).toBe(isValid)
})

// Opening 2 for 100 at a leverage of 2 needs a margin of 50. Selling against the position needs
// none and is cut to 1.5 at most. Without leverage the sell is a spot order, so it keeps its 2 and
// has no effect on the position.
it.each<[form: Partial<OrderForm>, effect: string | undefined, amount: number, requiredMargin: number]>([
  [{ leverage: 2, amount: of('2') }, undefined, 2, 50],
  [{ leverage: 2, amount: of('1'), tradeType: 'sell' }, 'reduces', 1, 0],
  [{ leverage: 2, amount: of('2'), tradeType: 'sell' }, 'closes', 1.5, 0],
  [{ leverage: null, amount: of('2'), tradeType: 'sell' }, undefined, 2, 0],
  [{ leverage: 2, amount: of('2'), total: null, orderType: 'settle-position' }, 'closes', 1.5, 0],
])('shows and sends what an order does to a long position of 1.5: %o', (form, effect, amount, margin) => {
  const state = start({ total: of('100'), ...form }, [longPosition])
  expect(orderSummarySelector(state)).toMatchObject({ effectOnPosition: effect, amount })
  // The amount shown and the volume sent must agree. Otherwise the user would confirm another size
  // than the one that is ordered.
  expect(orderParamsSelector(state).volume).toBe(String(amount))
  expect(requiredMarginSelector(state)).toBe(margin)
})

// The typed 2 for 100 is cut to 1.5 in both rows. The limit order comes to 1.5 × 50 = 75 with a
// fee of 0.2%, which is 0.15. Settling ignores the price of the form: it costs the 30 the position
// was opened for, so 20 each, and has no fee.
it.each<[form: Partial<OrderForm>, expected: Partial<TradeDetails>]>([
  [
    { orderType: 'limit', price: of('50') },
    { amount: 1.5, total: 75, price: 50, feeEstimation: 0.15 },
  ],
  [
    { orderType: 'settle-position', price: of('50') },
    { amount: 1.5, total: 30, price: 20, feeEstimation: 0 },
  ],
])('shows what closing a position comes to: %o', (form, expected) => {
  // Either price would trade at once.
  Object.assign(tickersService.getAllTickers(), { 'BTC/USD': { bid: 60, ask: 61 } })
  const fees = { XBTUSD: { fee: '0.2' } }
  const state = start(
    { leverage: 2, tradeType: 'sell', feeCurrency: 'quote', amount: of('2'), total: of('100'), ...form },
    [longPosition, storeTradeVolume({ currency: 'USD', volume: '0', fees, fees_maker: fees })],
  )
  expect(orderSummarySelector(state)).toMatchObject(expected)
})
