import { act, cleanup, fireEvent, renderHook, screen } from '@testing-library/react'
import { StrictMode, useEffect } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import { NumberValue } from '@veltra/framework/NumberValue'
import { setFuturesEditOrderOrderId } from '@veltra/futures/editOrder/actions'
import { futuresEditOrderIsDirtySelector } from '@veltra/futures/editOrder/selectors'
import { initializeFuturesEditOrderForm } from '@veltra/futures/editOrder/state'
import * as actions from '@veltra/futures/orderForm/actions'
import { activeFuturesCreateOrderFormSelector } from '@veltra/futures/orderForm/selectors'
import type { PlacedFuturesOrder } from '@veltra/futures/orderForm/reviewedOrder'
import type { FuturesOrderForm as Form } from '@veltra/futures/orderForm/state'
import { FuturesPositionsService } from '@veltra/futures/positions/FuturesPositionsService'
import {
  removeOrders,
  setFuturesSignedIn,
  setOpenOrders,
  storeFuturesInstruments,
} from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import type { FuturesOrderType } from '@veltra/futures/symbols/records'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { checkSweep } from '@veltra/order-form/fatFinger'
import { setSkipOrderConfirmation } from '@veltra/order-form/draft/actions'
import { renderScreen, setUpApp } from '../../../testing'
import { BuySellButton } from './components/BuySellButton'
import { FuturesOrderForm } from './FuturesOrderForm'
import { useFillLimitPrice } from './hooks/useFillLimitPrice'
import { PriceInputs } from './inputs/PriceInputs'

const prices = vi.hoisted(() => ({ bid: 99, ask: 101 }))
vi.mock('./hooks/useBidAsk', () => ({ useBidAsk: () => prices }))
vi.mock('@veltra/order-form/fatFinger', () => ({ checkSweep: vi.fn(() => null) }))

const INSTRUMENT = 'PF_XBTUSD'
const market = createFuturesSymbol({ symbol: INSTRUMENT, tickSize: 1, contractValueTradePrecision: 2 })!

const Ticket = () => (
  <StrictMode>
    <FuturesOrderForm base="XBT" quote="USD" instrument={INSTRUMENT} />
    <BuySellButton />
  </StrictMode>
)

const open = (form: Partial<Form> = {}, ...more: Action[]) => {
  const app = renderScreen(
    { screen: Ticket, params: { baseSymbol: 'XBT', quoteSymbol: 'USD', instrument: INSTRUMENT } },
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(INSTRUMENT),
    actions.setFuturesOrderFormPrefilled(INSTRUMENT, form),
    ...more,
  )
  const readForm = () => activeFuturesCreateOrderFormSelector(app.store.getState())
  const dispatch = (...sent: Action[]) => act(() => sent.forEach(app.store.dispatch))
  return { ...app, readForm, dispatch }
}

const field = (name: string) => screen.getByLabelText<HTMLInputElement>(name)
const type = (name: string, text: string) => {
  fireEvent.focus(field(name))
  fireEvent.change(field(name), { target: { value: text } })
}
const LIMIT = 'Limit price (USD)'
const TOTAL = 'Total in USD'
const wait = (milliseconds = 0) =>
  act(() => new Promise<void>(resolve => void setTimeout(resolve, milliseconds)))

const show = vi.spyOn(ToastService, 'show').mockImplementation(() => undefined)
beforeEach(() => void show.mockClear())

it.each<[type: FuturesOrderType, shown: string[], hidden: string[]]>([
  ['market', ['Market price (USD)'], [LIMIT, 'Time in force', 'Post only', 'Trigger signal']],
  ['limit', [LIMIT, 'Time in force', 'Post only'], ['Trigger signal']],
  ['stop-loss', ['Stop price (USD)', 'Trigger signal'], [LIMIT, 'Post only']],
  ['take-profit-limit', ['Profit price (USD)', LIMIT, 'Trigger signal'], ['Best bid', 'Time in force']],
  ['trailing-stop', ['Trailing offset', 'Trigger signal'], [LIMIT, 'Market price (USD)']],
])('asks for what an order of the type %s needs', (orderType, shown, hidden) => {
  open({ orderType })
  const isShown = (text: string) => screen.queryAllByText(text).length > 0
  expect(shown.filter(text => !isShown(text))).toEqual([])
  expect(hidden.filter(isShown)).toEqual([])
})

it('keeps a price that is typed while a newer one of the market is being drawn', () => {
  const { store, wrapper } = setUpApp(
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(INSTRUMENT),
  )
  const typed = actions.setFuturesOrderFormLimitPrice(INSTRUMENT, new NumberValue(50))
  const { rerender } = renderHook(
    ({ ask }: { ask: number }) => {
      useEffect(() => void (ask === 102 && store.dispatch(typed)), [ask])
      useFillLimitPrice(99, ask)
    },
    { wrapper, initialProps: { ask: 101 } },
  )
  const readPrice = () => activeFuturesCreateOrderFormSelector(store.getState())?.limitPrice?.value
  expect(readPrice()).toBe('101')
  rerender({ ask: 102 })
  expect(readPrice()).toBe('50')
})

it('suggests the price at which the order would trade, until the user takes it away', () => {
  const { readForm } = open({ side: 'sell' })
  expect(readForm()?.limitPrice).toEqual({ value: '99' })
  type(LIMIT, '')
  expect([readForm()?.limitPrice, field(LIMIT).value]).toEqual([null, ''])
})

it('leaves room for a new amount where the last one has come to nothing', () => {
  open({ orderType: 'market', size: { value: '0' } })
  fireEvent.focus(field('BTC amount'))
  expect(field('BTC amount').value).toBe('')
})

it('keeps the size that the slider has chosen on the other side, and when the order may do more than close a position', () => {
  const position = { type: 'buy', volume_open: '1' } as const
  vi.spyOn(FuturesPositionsService.prototype, 'getPositionSubset').mockReturnValue(position)
  const { readForm, dispatch } = open(
    { orderType: 'market', side: 'sell', reduceOnly: true, size: { value: '0.5' } },
    actions.setFuturesOrderMaxOrderSize({ buyPrice: 101, sellPrice: 99, maxBuySize: 9, maxSellSize: 10 }),
  )
  dispatch(actions.setFuturesOrderFormFocusedControl('slider'))
  dispatch(actions.setFuturesOrderFormTradeSide(INSTRUMENT, 'buy'))
  dispatch(actions.setFuturesOrderReduceOnly(INSTRUMENT, false))
  expect(readForm()).toMatchObject({ reduceOnly: false, size: { value: '0.5' } })
  dispatch(actions.setFuturesOrderFormFocusedControl('slider'))
  dispatch(actions.setFuturesOrderFormTradeSide(INSTRUMENT, 'sell'))
  expect(readForm()).toMatchObject({ side: 'sell', size: { value: '0.5' } })
})

it('has nothing to apply to an open order whose price is only touched', () => {
  const { store } = renderScreen(
    () => <PriceInputs base="XBT" quote="USD" isEditing />,
    storeFuturesInstruments([market]),
    actions.setFuturesOrderFormActiveInstrument(INSTRUMENT),
    // That of a new order follows the market.
    actions.setFuturesOrderFormLimitPrice(INSTRUMENT, new NumberValue(101), true),
    setFuturesEditOrderOrderId('A', { ...initializeFuturesEditOrderForm(), symbol: INSTRUMENT }),
  )
  fireEvent.focus(field(LIMIT))
  expect(futuresEditOrderIsDirtySelector(store.getState())).toBe(false)
})

it.each([
  ['buy', 'SET_LIMIT_PRICE_WITH_TOTAL'],
  ['sell', 'SET_LIMIT_PRICE'],
] as const)('at a new price, who wants to %s for a total gets %s', (side, name) => {
  const { dispatched } = open({ side, size: { value: '2' }, limitPrice: { value: '100' } })
  fireEvent.focus(field(TOTAL))
  expect(field(TOTAL).value).toBe('200')
  type(LIMIT, '50')
  const payload = { instrument: INSTRUMENT, limitPrice: new NumberValue(50) }
  expect(dispatched).toContainEqual({
    type: `FUTURES_ORDER_FORM/${name}`,
    payload: expect.objectContaining(payload),
  })
})

const READY: Partial<Form> = { size: { value: '0.5' }, limitPrice: { value: '100' } }
const SUBMIT = actions.submitFuturesOrder.type

const submit = async () => {
  fireEvent.click(screen.getByRole('button', { name: 'Buy BTC Perp' }))
  await wait()
}

type Sent = ReturnType<typeof actions.submitFuturesOrder>

/** Ends the order that was sent; it waits in the book unless told otherwise. */
const answer = async (dispatched: readonly Action[], end?: MoneyEnd<PlacedFuturesOrder>) => {
  const { order, tell } = (dispatched.find(({ type }) => type === SUBMIT) as Sent).payload
  const traded = { amount: '0', cost: '0', fee: '0', feeCurrency: 'USD' }
  const outcome = { orderId: 'ab-cdef-1', size: '0.5', traded, rest: 'waits' } as const
  const accepted = { name: 'accepted', result: { order: order.summary, outcome } } as const
  tell?.(end ?? accepted)
  await wait()
}

const allow = (maxBuySize: number) =>
  actions.setFuturesOrderMaxOrderSize({ buyPrice: 101, sellPrice: 99, maxBuySize, maxSellSize: 0 })

it.each<[wrong: Partial<Form>, told: string]>([
  [{}, 'You don’t have enough available margin for this order.'],
  [{ size: { value: '0.001' } }, 'Enter at least 0.01 BTC.'],
  [
    { orderType: 'stop-loss', stopPrice: { value: '99' } },
    'The stop price has to be above the market price of 100.',
  ],
])('sends nothing that is wrong, such as %j, and says what', async (wrong, told) => {
  vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ price: 100 } as Ticker)
  const { dispatched } = open({ ...READY, ...wrong }, allow(0))
  await submit()
  screen.getByText(told)
  expect(getCurrentRoute()?.name).toBe('TestedScreen')
  expect(dispatched.map(action => action.type)).not.toContain(SUBMIT)
})

it('takes an error back once the amount is corrected, or the margin allows it', async () => {
  const { dispatch } = open({}, allow(1))
  const isMarked = () => screen.queryByText(/^Enter no more than/) !== null
  type('BTC amount', '2')
  expect(isMarked()).toBe(false)
  await submit()
  expect(isMarked()).toBe(true)
  type('BTC amount', '1.5')
  expect(isMarked()).toBe(true)
  type('BTC amount', '0.5')
  expect(isMarked()).toBe(false)
  type('BTC amount', '2')
  await submit()
  dispatch(allow(3))
  expect(isMarked()).toBe(false)
})

it('sends an order at once for who skips the confirmation, unless it may be a slip', async () => {
  const { dispatched } = open(READY, setSkipOrderConfirmation(true))
  await submit()
  expect(dispatched.filter(action => action.type === SUBMIT)).toHaveLength(1)

  await answer(dispatched)
  expect(show).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({
      title: 'Order placed: cdef',
      text: 'Limit buy BTC Perp @ 100 USD. It waits until its price is reached.',
    }),
  )

  // Who keeps the form filled in would send a second one with a double tap.
  expect(screen.getByRole('button', { name: 'Wait 4 seconds' })).toHaveProperty('ariaDisabled', 'true')
  cleanup()

  const expectReview = async () => {
    const { dispatched: later } = open(READY, setSkipOrderConfirmation(true))
    await submit()
    expect(getCurrentRoute()?.name).toBe(Routes.FuturesOrderConfirmation)
    expect(later.filter(action => action.type === SUBMIT)).toHaveLength(0)
    cleanup()
  }
  vi.mocked(checkSweep).mockReturnValueOnce({ averageEntryPrice: 1, expectedLoss: 1, slippage: 9 })
  await expectReview()
  const ticker = vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue({ price: 50 } as Ticker)
  await expectReview()
  ticker.mockRestore()
})

it('leads from its notice to an order that is still open, and to the history once it has traded', async () => {
  const { dispatched, dispatch } = open(READY, setSkipOrderConfirmation(true))
  await submit()
  await answer(dispatched)
  const goTo = vi.spyOn(navigationService, 'navigate').mockImplementation(() => undefined)
  const press = () => show.mock.calls[0]?.[0].onPress?.()
  dispatch(setFuturesSignedIn(true), setOpenOrders({ 'ab-cdef-1': { instrument: INSTRUMENT } as never }))
  press()
  dispatch(removeOrders(['ab-cdef-1']))
  press()
  expect(goTo.mock.calls.map(([name]) => name)).toEqual([
    Routes.OpenOrderDetailModal,
    Routes.HistoryNavigator,
  ])
  goTo.mockRestore()
})

it.each([
  ['INSUFFICIENT_MARGIN', 'Something went wrong'],
  ['IOC_WOULD_NOT_EXECUTE', 'Order canceled'],
])('tells how an order went also to who has left the form: %s', async (message, title) => {
  const { dispatched, unmount } = open(READY, setSkipOrderConfirmation(true))
  await submit()
  unmount()
  expect(show).not.toHaveBeenCalled()
  const error = new ApiError(JSON.stringify({ errors: [{ message }] }), 400)
  await answer(dispatched, { name: 'refused', error })
  expect(show).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title }))
})

it('keeps an order that closes a position reduce-only until it is sent, and clears the choice afterwards', async () => {
  const { readForm, dispatch, unmount } = open({ ...READY, reduceOnly: true })
  const isHeld = () => screen.getByLabelText('Reduce only').ariaDisabled === 'true'
  await wait()
  expect([readForm()?.reduceOnly, isHeld()]).toEqual([true, false])
  dispatch(actions.openFuturesClosingForm(INSTRUMENT))
  dispatch(addLoadingAction(SUBMIT))
  expect(isHeld()).toBe(true)
  dispatch(removeLoadingAction(SUBMIT))
  expect(isHeld()).toBe(false)
  dispatch(actions.leaveFuturesClosingForm(INSTRUMENT))
  unmount()
  // The screen turns to a pair, and back.
  dispatch(actions.setFuturesOrderFormActiveInstrument())
  await wait()
  dispatch(actions.setFuturesOrderFormActiveInstrument(INSTRUMENT))
  expect(readForm()?.reduceOnly).toBe(false)
})

it('leaves the choice of reduce only free after an order on a pair was changed meanwhile', () => {
  const { dispatch } = open(READY)
  fireEvent.click(screen.getByLabelText('Reduce only'))
  dispatch(actions.setFuturesOrderFormActiveInstrument())
  dispatch(actions.setFuturesOrderFormActiveInstrument(INSTRUMENT))
  expect(screen.getByLabelText('Reduce only').ariaDisabled).not.toBe('true')
})
