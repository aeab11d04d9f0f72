import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  setLeverage,
  setOrderFormState,
  setSkipOrderConfirmation,
  setSuitabilityLimitConfirmationStatus,
  setTradeType,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import { renderScreen } from '../../../../testing'
import { FILLED_TICKET, placedAs, playExchange, PROTECTED, refusedBy } from '../testing'
import { BuySellButton } from './BuySellButton'

const openTicket = (...actions: readonly Action[]) => {
  const params = { baseSymbol: 'XBT', quoteSymbol: 'USD' }
  const app = renderScreen(
    { screen: BuySellButton, params, name: Routes.AssetPairDetails },
    ...FILLED_TICKET,
    ...actions,
  )
  const exchange = playExchange(app)
  const submit = () => {
    fireEvent.click(screen.getByRole('button'))
    exchange.approve()
  }
  return { ...app, ...exchange, submit }
}
const skipping = setSkipOrderConfirmation(true)
afterEach(() => void vi.useRealTimers())

it.each<[string, readonly Action[]]>([
  ['Buy BTC', []],
  ['Sell BTC with 5x', [setTradeType('XBTUSD', 'sell'), setLeverage('XBTUSD', 5)]],
  [
    'Settle short position',
    [setOrderFormState('XBTUSD', { tradeType: 'sell', orderType: 'settle-position' })],
  ],
])('names the order: %s', (name, actions) => {
  openTicket(...actions)
  expect(screen.getByRole('button', { name })).toBeTruthy()
})

it('leads to the review, and sends nothing itself', () => {
  const { submit, getOrders } = openTicket()
  submit()
  expect(getCurrentRoute()?.name).toBe(Routes.OrderConfirmation)
  expect(getOrders()).toEqual([])
})

it('sends one order at a time without a review, and pauses before the next', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { submit, getOrders, approve, answer } = openTicket(skipping)
  submit()
  approve()
  expect(getOrders()).toHaveLength(1)
  await screen.findByRole('button', { name: 'Wait 4 seconds' })
  await answer(placedAs())
  expect(showToast.mock.lastCall?.[0]).toMatchObject({
    title: 'Order placed',
    text: 'Buy 0.5 BTCUSD @ limit 100. It waits until its price is reached.',
  })
  fireEvent.click(screen.getByRole('button'))
  expect(getOrders()).toHaveLength(1)
})

it('takes the next order four seconds after one that went out without a review', async () => {
  const { submit, getOrders, answer } = openTicket(skipping)
  vi.useFakeTimers()
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms))
  submit()
  await answer(refusedBy('Order', 'Insufficient funds'))
  pass(3900)
  expect(screen.getByRole('button').textContent).toBe('Wait 1 second')
  pass(1100)
  expect(screen.getByRole('button').textContent).toBe('Buy BTC')
  submit()
  expect(getOrders()).toHaveLength(2)
})

it('says that an order of a Canadian is above the limit, and leads there', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { submit, answer } = openTicket(skipping)
  submit()
  await answer(refusedBy('EBM', 'CAL limit exceeded'))
  expect(showToast.mock.lastCall?.[0].text).toMatch(/above your yearly limit/)
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.BuyLimitsPanel))
})

it.each<[title: string, MoneyEnd<PlacedOrder>, readonly Action[]]>([
  ['Wrong code', refusedBy('General', 'Permission denied'), [PROTECTED]],
  ['Not carried out', refusedBy('BM', 'limit exceeded'), []],
  ['You can only reduce positions', refusedBy('Order', 'Reduce only'), []],
  ['Not enough funds', refusedBy('Order', 'Insufficient funds'), []],
  ['This order wasn’t placed', refusedBy('General', 'Invalid CSRF'), []],
  ['Order placed', placedAs(), []],
])('tells once who has left the ticket meanwhile: %s', async (title, end, actions) => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  showToast.mockClear()
  const { submit, answer, unmount } = openTicket(skipping, ...actions)
  submit()
  if (actions.length > 0) act(() => tradingTfaService.onValidTfaCode('123456'))
  unmount()
  await answer(end)
  await waitFor(() => expect(showToast.mock.calls.map(([toast]) => toast.title)).toEqual([title]))
})

it('sends nothing before the second factor, and can be pressed again after a refused one', async () => {
  const { submit, getOrders, answer, store } = openTicket(skipping, PROTECTED)
  submit()
  expect(getCurrentRoute()?.name).toBe(Routes.TradingTfaInput)
  expect(getOrders()).toEqual([])
  act(() => tradingTfaService.onValidTfaCode('123456'))
  expect(getOrders()).toHaveLength(1)
  expect(store.getState().spotCreateOrder.tradingTfa).toBe('123456')
  await answer(refusedBy('General', 'Permission denied'))
  act(() => tradingTfaService.onValidTfaCode('654321'))
  expect(getOrders()).toHaveLength(2)
})

it('asks about an order that exceeds what suits the user, and sends it once more on a yes', async () => {
  const { submit, getOrders, answer, store } = openTicket(skipping)
  const reply = (status: 'confirmed' | 'canceled') =>
    act(() => void store.dispatch(setSuitabilityLimitConfirmationStatus(status)))
  submit()
  await answer(refusedBy('BM', 'limit exceeded'))
  expect(getCurrentRoute()?.name).toBe(Routes.OrderSuitabilityLimitExceededPanel)
  reply('confirmed')
  expect(getOrders()).toHaveLength(2)
  expect(store.getState().spotCreateOrder.suitabilityLimitConfirmationStatus).toBe('confirmed')

  await answer(refusedBy('BM', 'limit exceeded'))
  reply('canceled')
  expect(getOrders()).toHaveLength(2)
  expect(store.getState().spotCreateOrder.suitabilityLimitConfirmationStatus).toBeNull()
})
