import { describe, expect, it, vi } from 'vitest'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import type { Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { setFuturesSignedIn, storeFuturesInstruments } from '../slice/actions'
import { createFuturesSymbol } from '../symbols/createFuturesSymbol'
import type { FuturesPosition } from '../symbols/records'
import * as actions from './actions'
import { FuturesFormErrorFlags } from './constants'
import { createFuturesFieldEffects } from './fields.effects'
import { createFuturesLimitEffects } from './limits.effects'
import * as select from './selectors'
import type { MaxOrder } from './state'

const INSTRUMENT = createFuturesSymbol({
  symbol: 'PF_XBTUSD',
  tickSize: 1,
  contractValueTradePrecision: 4,
})!
const POSITION = { instrument: 'PF_XBTUSD', type: 'buy', volume_open: '3' } as FuturesPosition

const setUp = (...setup: readonly Action[]) => {
  const clock = createClock()
  const asked: string[] = []
  const askedMargin = vi.fn(({ side }: { side: string }) =>
    side === 'buy' ? { initialMarginBuy: 5 } : { initialMarginSell: 6 },
  )
  const server: { max: MaxOrder } = { max: { maxBuySize: 2, maxSellSize: 1 } }
  const fields = createFuturesFieldEffects(
    { getTicker: () => ({ ask: 2000, bid: 1000 }) },
    { getPosition: symbol => (symbol === 'PF_XBTUSD' ? POSITION : undefined) },
    clock,
  )
  const limits = createFuturesLimitEffects(
    {
      maxOrderSize: async (symbol, type, price) => {
        asked.push([symbol, type, price].join(' '))
        return { ...server.max }
      },
      getInitialMarginRequirements: async order => askedMargin(order),
    },
    clock,
  )
  const { store } = startStore([...Object.values(fields), ...Object.values(limits)])
  const start = [
    setFeatureFlags({ futuresEnabled: true, futuresTradingCountryRestrictions: [] }),
    setFuturesSignedIn(true),
    storeFuturesInstruments([INSTRUMENT]),
    actions.setFuturesOrderFormActiveInstrument('PF_XBTUSD'),
    ...setup,
  ]
  start.forEach(store.dispatch)
  const act = async (milliseconds: number, ...steps: readonly Action[]) => {
    steps.forEach(store.dispatch)
    await clock.pass(milliseconds)
  }
  const read = <Result>(selector: (state: ReturnType<typeof store.getState>) => Result) =>
    selector(store.getState())
  const form = () => read(select.activeFuturesCreateOrderFormSelector)
  return { act, asked, askedMargin, server, form, read }
}

const decimal = (value: number | string) => new NumberValue(value)

describe('the form of a futures order', () => {
  it.each<[string, readonly Action[], size: string]>([
    ['of nothing without a price', [], '0'],
    ['at the market', [actions.setFuturesOrderFormOrderType('PF_XBTUSD', 'market')], '0.5'],
    ['at its limit', [actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(500))], '2'],
    [
      'a trailing distance above the market',
      [
        actions.setFuturesOrderFormOrderType('PF_XBTUSD', 'trailing-stop'),
        actions.setFuturesOrderFormTrailingStopMaxDeviation('PF_XBTUSD', decimal(25)),
      ],
      '0.4',
    ],
  ])('turns a total into a size %s, once the user pauses', async (_title, setup, size) => {
    const { act, form } = setUp(...setup)
    await act(100, actions.setFuturesOrderFormTotal('PF_XBTUSD', decimal(7)))
    await act(200, actions.setFuturesOrderFormTotal('PF_XBTUSD', decimal(1000)))
    expect(form()?.size).toBeNull()
    await act(50)
    expect(Number(form()?.size?.value)).toBe(Number(size))
  })

  it('keeps the total when another price is typed, digit by digit', async () => {
    const { act, form } = setUp(
      actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(0.02)),
      actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(50_000)),
    )
    for (const price of [5000, 5, null, 3, 31, 312, 3125, 31_250]) {
      await act(
        0,
        actions.setFuturesOrderFormLimitPriceWithTotal('PF_XBTUSD', price === null ? price : decimal(price)),
      )
    }
    expect([form()?.size?.value, form()?.limitPrice?.value]).toEqual(['0.032', '31250'])
  })

  it('describes an order by the prices of its own type', () => {
    const { read } = setUp(
      actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(100)),
      actions.setFuturesOrderFormStopPrice('PF_XBTUSD', decimal(90)),
      actions.setFuturesOrderFormOrderType('PF_XBTUSD', 'stop-loss'),
    )
    expect(read(select.activeFuturesOrderSummarySelector)).toMatchObject({ price: 90, price2: undefined })
  })

  it.each([
    ['its ticket is closed', setShowTradeTicket(false)],
    ['it is placed, or the market is left', actions.leaveFuturesClosingForm('PF_XBTUSD')],
  ])('closes a position with an order of its own, and gives the draft back once %s', async (_when, leave) => {
    const { act, form, read } = setUp(
      actions.setFuturesOrderIOC('PF_XBTUSD', true),
      actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(7)),
    )
    const draft = form()
    await act(0, actions.closeFuturesPositionOrder('PF_XBTUSD'))
    expect(form()).toMatchObject({ orderType: 'market', side: 'sell', reduceOnly: true, ioc: false })
    expect(form()?.size?.value).toBe('3')
    expect(read(state => state.assetPairDetails.showTradeTicket)).toBe(true)
    expect(read(state => state.futuresCreateOrder.orderForms.PF_XBTUSD)).toBe(draft)
    await act(0, leave)
    expect(form()).toBe(draft)
  })
})

describe('the limits of a futures order', () => {
  it('are asked for while the panel is open, and never for what they don’t tell', async () => {
    const { act, asked, read } = setUp(actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(9)))
    await act(4200, actions.setFuturesOrderFormIsOpen())
    expect(asked).toEqual(Array(3).fill('PF_XBTUSD limit 9'))
    expect(read(select.activeFuturesCreateOrderMaxOrderSizeSelector)).toBe(2)
    await act(0, actions.setFuturesOrderFormTradeSide('PF_XBTUSD', 'sell'))
    expect(read(select.activeFuturesCreateOrderMaxOrderSizeSelector)).toBe(1)
    await act(4000, actions.setFuturesOrderFormOrderType('PF_XBTUSD', 'stop-loss'))
    await act(
      4000,
      actions.setFuturesOrderFormIsClosed(),
      actions.setFuturesOrderFormOrderType('PF_XBTUSD', 'limit'),
    )
    expect(asked).toHaveLength(3)
  })

  it('tell the margin of an order that has a size', async () => {
    const { act, read } = setUp()
    await act(0, actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(1)))
    expect(read(select.activeFuturesCreateOrderRequiredMarginSelector)).toBe(5)
    await act(0, actions.setFuturesOrderFormTradeSide('PF_XBTUSD', 'sell'))
    expect(read(select.activeFuturesCreateOrderRequiredMarginSelector)).toBe(6)
    await act(0, actions.setFuturesOrderFormSize('PF_XBTUSD', null))
    expect(read(select.activeFuturesCreateOrderRequiredMarginSelector)).toBeUndefined()
  })

  it.each([
    ['an order', actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(1))],
    ['a closing order', actions.closeFuturesPositionOrder('PF_XBTUSD')],
  ])('tell the margin of %s no longer once that is placed', async (_name, begin) => {
    const { act, read } = setUp(actions.setFuturesOrderFormTradeSide('PF_XBTUSD', 'sell'))
    await act(0, begin)
    expect(read(select.activeFuturesCreateOrderRequiredMarginSelector)).toBe(6)
    const isClosing = read(select.isActiveFuturesFormClosingSelector)
    await act(0, (isClosing ? actions.leaveFuturesClosingForm : actions.resetFuturesOrderForm)('PF_XBTUSD'))
    expect(read(state => state.futuresCreateOrder.requiredMargin)).toBeUndefined()
  })

  it('are told while the offered price moves, and asked for no more often', async () => {
    const { act, asked, askedMargin } = setUp(actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(1)))
    await act(0, actions.setFuturesOrderFormIsOpen())
    for (let price = 1; price <= 50; price += 1) {
      await act(50, actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(price), true))
    }
    expect(asked).toEqual(['PF_XBTUSD limit 2', 'PF_XBTUSD limit 42'])
    expect(askedMargin.mock.calls.length).toBeLessThan(5)
  })

  it('of the price before don’t cut the size that keeps a total while another price is typed', async () => {
    const { act, form, server } = setUp(
      actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(1)),
      actions.setFuturesOrderFormLimitPrice('PF_XBTUSD', decimal(500)),
    )
    const setPrice = (price: number) =>
      actions.setFuturesOrderFormLimitPriceWithTotal('PF_XBTUSD', decimal(price))
    await act(1950, actions.setFuturesOrderFormIsOpen(), actions.setFuturesLeveragePreferences([]))
    server.max = { maxBuySize: 3, maxSellSize: 1 }
    await act(90, setPrice(2))
    await act(90, setPrice(25))
    await act(90, setPrice(250))
    expect(form()?.size?.value).toBe('2')
  })

  it.each([
    ['size', 1.5, { size: '2', flag: FuturesFormErrorFlags.IS_OVER_MAX, cursor: 'size' }],
    // The total is no longer the one that was typed.
    ['total', 1.5, { size: '1.5', flag: null, cursor: null }],
    ['total', 0, { size: '2', flag: FuturesFormErrorFlags.IS_OVER_MAX, cursor: 'total' }],
  ] as const)(
    'hold after a change of leverage, with the cursor in the %s, for %s',
    async (control, max, expected) => {
      const { act, form, read, server } = setUp(actions.setFuturesOrderFormSize('PF_XBTUSD', decimal(2)))
      await act(200, actions.setFuturesOrderFormIsOpen(), actions.setFuturesOrderFormFocusedControl(control))
      server.max = { maxBuySize: max, maxSellSize: 1 }
      await act(2000, actions.setFuturesLeveragePreferences([{ symbol: 'PF_XBTUSD', maxLeverage: 2 }]))
      const { size: flag } = read(select.futuresCreateOrderFormValidationFlagsSelector)
      const cursor = read(select.futuresCreateOrderFormFocusedControlSelector)
      expect({ size: form()?.size?.value, flag, cursor }).toEqual(expected)
    },
  )
})
