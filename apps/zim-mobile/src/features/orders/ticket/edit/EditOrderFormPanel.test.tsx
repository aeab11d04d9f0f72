import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { tradingTfaService } from '@veltra/security/two-factor/tradingTfaService'
import type { Action } from '@veltra/framework/createAction'
import { TickersService } from '@veltra/market-data/tickers/TickersService'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { editOrder } from '@veltra/orders/edit/actions'
import {
  setPrice,
  setSkipOrderConfirmation,
  setSuitabilityLimitConfirmationStatus,
  setTotal,
  setTrailingStopMaxDeviation,
  type PlacedOrder,
} from '@veltra/order-form/draft/actions'
import { NumberValue } from '@veltra/framework/NumberValue'
import { renderScreen } from '../../../../testing'
import { EditOrderProvider } from '../../activity/detail/EditOrderContext'
import { FILLED_TICKET, placedAs, PROTECTED, refusedBy } from '../testing'
import { EditOrderFormPanel } from './EditOrderFormPanel'

const ORDER = {
  type: 'limit',
  side: 'buy',
  pair: 'XBT/USD',
  ticker: 'BTC/USD',
  size: 0.5,
  price: 100,
  price2: null,
  leverage: '',
  flags: { postOnly: true },
} as Order

const openPanel = (order: Partial<Order>, ...actions: readonly Action[]) => {
  const app = renderScreen(
    () => (
      <EditOrderProvider initialOrderId="A" initialShowEditOrderForm>
        <EditOrderFormPanel />
      </EditOrderProvider>
    ),
    ...FILLED_TICKET,
    setOpenOrdersWs({ A: { ...ORDER, ...order } }, { replace: true }),
    ...actions,
  )
  const dispatch = (action: Action) => act(() => void app.store.dispatch(action))
  const submit = () => fireEvent.click(screen.getByRole('button', { name: 'Change order' }))
  const getEdits = () =>
    app.dispatched
      .filter(({ type }) => type === editOrder.type)
      .map(action => (action as ReturnType<typeof editOrder>).payload)
  /** Tells the last edit how it has ended. */
  const answer = (end: MoneyEnd<PlacedOrder>) => act(async () => getEdits().at(-1)!.tell?.(end))
  return { getSent: () => getEdits().map(({ params }) => params), answer, dispatch, submit }
}
const changePrice = setPrice('XBTUSD', new NumberValue('90'))
const skipping = setSkipOrderConfirmation(true)

const TRAILING = { type: 'trailing-stop', trailingMaxDeviation: 3, trailingUnit: 'percent' } as const
const trailBy = setTrailingStopMaxDeviation('XBTUSD', new NumberValue('2.5'))

it.each<[string, Partial<Order>, Action, Partial<OrderChange>]>([
  ['limit', {}, changePrice, { pair: 'XBTUSD', volume: '0.5', price: '90', post_only: true }],
  ['trailing stop', { ...TRAILING, side: 'sell' }, trailBy, { price: '-2.5%' }],
  ['trailing stop', TRAILING, trailBy, { price: '+2.5%' }],
])('sends the edit of a %s order once something has changed', (_type, order, change, request) => {
  const { getSent, dispatch, submit } = openPanel(order, skipping)
  submit()
  expect(getSent()).toEqual([])
  dispatch(change)
  submit()
  expect(getSent()).toEqual([expect.objectContaining(request)])
})

it('takes neither the way of a trailing stop along the market nor an emptied distance for an edit, and keeps what the user typed', () => {
  const { getSent, dispatch, submit } = openPanel(TRAILING, skipping)
  dispatch(setTrailingStopMaxDeviation('XBTUSD', null))
  submit()
  dispatch(setTrailingStopMaxDeviation('XBTUSD', new NumberValue('3')))
  dispatch(setPrice('XBTUSD', new NumberValue('120'), true))
  submit()
  expect(getSent()).toEqual([])
  dispatch(trailBy)
  dispatch(setOpenOrdersWs({ A: { ...ORDER, ...TRAILING, price: 130 } }, { replace: true }))
  submit()
  expect(getSent()).toEqual([expect.objectContaining({ price: '+2.5%' })])
})

it('lets an order spend again what it holds already, and no more', () => {
  const balance = BalancesActions.store({ USD: { asset: 'USD', balance: '1000', has_history: true } }, {})
  const { getSent, dispatch, submit } = openPanel({}, skipping, balance)
  expect(screen.getByText(/^\$1,000\.0+$/)).toBeTruthy()
  dispatch(setTotal('XBTUSD', new NumberValue('1001')))
  submit()
  expect(screen.getByText('This is more than your available balance.')).toBeTruthy()
  expect(getSent()).toEqual([])
  dispatch(setTotal('XBTUSD', new NumberValue('999')))
  submit()
  expect(getSent()).toHaveLength(1)
})

it('leads to the review, and sends nothing itself', () => {
  const { getSent, dispatch, submit } = openPanel({})
  dispatch(changePrice)
  submit()
  expect(getCurrentRoute()).toMatchObject({
    name: Routes.OrderConfirmationModal,
    params: { editOrderParams: { orderId: 'A', price: '90', amount: '0.5' }, isModal: true },
  })
  expect(getSent()).toEqual([])
})

it('leads to the review, also who skips it, where a changed stop would go out at once', () => {
  const now = { price: 120, bid: 120, ask: 120 } as Ticker
  const ticker = vi.spyOn(TickersService.prototype, 'getTicker').mockReturnValue(now)
  const { getSent, dispatch, submit } = openPanel({ type: 'stop-loss', side: 'sell' }, skipping)
  dispatch(setPrice('XBTUSD', new NumberValue('130')))
  submit()
  expect([getSent(), getCurrentRoute()?.name]).toEqual([[], Routes.OrderConfirmationModal])
  ticker.mockRestore()
})

it('sends the second factor along', () => {
  const { getSent, dispatch, submit } = openPanel({}, skipping, PROTECTED)
  dispatch(changePrice)
  submit()
  expect(getSent()).toEqual([])
  act(() => tradingTfaService.onValidTfaCode('123456'))
  expect(getSent()).toEqual([expect.objectContaining({ otp: '123456' })])
})

it('sends an edit that exceeds what suits the user once more on a yes', async () => {
  const { getSent, answer, dispatch, submit } = openPanel({}, skipping)
  dispatch(changePrice)
  submit()
  await answer(refusedBy('BM', 'limit exceeded', { field: 'SL' }))
  expect(getCurrentRoute()?.name).toBe(Routes.OrderSuitabilityLimitExceededPanel)
  dispatch(setSuitabilityLimitConfirmationStatus('confirmed'))
  expect(getSent()).toHaveLength(2)
  expect(getSent()[1]).toMatchObject({ price: '90', skip_regional_checks: true })
})

it('tells what the exchange has made of the edit, or why it was refused', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { answer, dispatch, submit } = openPanel({}, skipping)
  dispatch(changePrice)
  submit()
  await answer(refusedBy('Order', 'Cost minimum not met'))
  expect(showToast.mock.lastCall?.[0].title).toBe('Total too small')
  submit()
  await answer(
    placedAs({ rest: 'none', traded: { amount: '0.5', cost: '44', fee: '0', feeCurrency: 'USD' } }),
  )
  expect(showToast.mock.lastCall?.[0]).toMatchObject({
    title: 'Order changed',
    text: 'Buy 0.5 BTC, $44.00 USD. It has been filled.',
  })
})

it('says so when the order was filled while its change was entered', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { answer, dispatch, submit } = openPanel({}, skipping)
  dispatch(changePrice)
  dispatch(setOpenOrdersWs({}, { replace: true }))
  submit()
  await answer(refusedBy('Order', 'Unknown order'))
  expect(showToast.mock.lastCall?.[0].title).toBe('Order no longer open')
})
