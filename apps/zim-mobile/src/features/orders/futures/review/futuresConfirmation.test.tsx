import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import { setFuturesEditOrderOrderId } from '@veltra/futures/editOrder/actions'
import {
  setFuturesLeveragePreferences,
  setFuturesOrderFormActiveInstrument,
  setFuturesOrderFormOrderType,
  setFuturesOrderFormPrefilled,
  submitFuturesOrder,
} from '@veltra/futures/orderForm/actions'
import { setFuturesSignedIn, setOpenOrders, storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { transformOpenOrderFromFutures } from '@veltra/futures/symbols/transforms'
import { Routes } from '@veltra/navigation/Routes'
import { applyOutcome, type OrderOutcome } from '@veltra/order-form/outcome'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { MARKETS } from '@veltra/orders/testing'
import { showDialog } from '@veltra/platform/dialogs'
import { renderScreen } from '../../../../testing'
import { toEditForm } from '../edit/prefill'
import { useShowReduceOnlyWarning } from '../hooks/useShowReduceOnlyWarning'
import { FuturesOrderConfirmation } from './FuturesOrderConfirmation'

vi.mock('@veltra/platform/dialogs', { spy: true })
const prices = vi.hoisted(() => ({ bid: 100, ask: 100 }))
vi.mock('../hooks/useBidAsk', () => ({ useBidAsk: () => prices }))
vi.mock('../hooks/useShowReduceOnlyWarning', { spy: true })
// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ onComplete }: { onComplete: () => void }) => <button onClick={onComplete}>Swipe</button>,
}))

const SYMBOL = 'PF_XBTUSD'
const market = createFuturesSymbol({ symbol: SYMBOL, tickSize: 1, contractValueTradePrecision: 2 })!

const open = (tradingActionContext: TradingActionContext, ...more: Action[]) =>
  renderScreen(
    {
      screen: FuturesOrderConfirmation,
      name: Routes.FuturesOrderConfirmation,
      params: { tradingActionContext },
    },
    ...MARKETS,
    storeFuturesInstruments([market]),
    setFuturesOrderFormActiveInstrument(SYMBOL),
    setFuturesOrderFormPrefilled(SYMBOL, { size: { value: '0.5' }, limitPrice: { value: '100' }, ioc: true }),
    ...more,
  )

const trade = (
  amount: string,
  cost: string,
  rest: 'none' | 'waits' | 'canceled',
  size = '0.5',
): OrderOutcome => ({
  orderId: 'A',
  size,
  traded: { amount, cost, fee: '0', feeCurrency: 'USD' },
  rest,
})

it.each<[told: string, outcome: OrderOutcome]>([
  ['Total$45.00 USD', trade('0.5', '45', 'none')],
  ['0.2 of 0.5 BTC have been traded. The rest was canceled.', trade('0.2', '18', 'canceled')],
  ['Nobody was there to trade at this price', trade('0', '0', 'canceled')],
  ['Total$20.00 USD', trade('0', '0', 'waits', '0.2')],
  ['We can’t tell yet how it went', { orderId: 'A', rest: 'unknown' }],
  ['Total~$50.00 USD', { orderId: 'A', rest: 'unknown' }],
])('tells what has become of the order: %s', async (told, outcome) => {
  const { dispatched } = open(TradingActionContext.CREATE)
  fireEvent.click(await screen.findByText('Swipe'))
  const sent = dispatched.find(({ type }) => type === submitFuturesOrder.type)
  const { order, tell } = (sent as ReturnType<typeof submitFuturesOrder>).payload
  const result = { order: applyOutcome(order.summary, outcome), outcome }
  await act(async () => tell?.({ name: 'accepted', result }))
  await screen.findByText('Done')
  expect(document.body.textContent).toContain(told)
})

it('tells in a notice how the order went of who has closed its review meanwhile', async () => {
  const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
  const { dispatched } = open(TradingActionContext.CREATE)
  fireEvent.click(await screen.findByText('Swipe'))
  fireEvent.click(screen.getByRole('button', { name: 'Close' }))
  await waitFor(() => expect(screen.queryByText('Swipe')).toBeNull())
  const sent = dispatched.find(({ type }) => type === submitFuturesOrder.type)
  const { order, tell } = (sent as ReturnType<typeof submitFuturesOrder>).payload
  tell?.({ name: 'accepted', result: { order: order.summary, outcome: trade('0.5', '45', 'none') } })
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ title: 'Order placed: A' }))
})

it('says that there is nothing left to change once the order is gone', () => {
  open(TradingActionContext.EDIT)
  expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title: 'Order no longer open' }))
})

it.each([
  ['last', 'Last price'],
  ['spot', 'Index price'],
  ['mark', 'Mark price'],
])('says by which price a changed order goes off: %s', async (triggerSignal, told) => {
  const message = { order_id: 'A', instrument: SYMBOL, type: 'stop', direction: 1, qty: 1, time: 1 }
  const order = transformOpenOrderFromFutures({ ...message, stop_price: 90, triggerSignal })
  open(
    TradingActionContext.EDIT,
    setFuturesSignedIn(true),
    setOpenOrders({ A: order }),
    setFuturesEditOrderOrderId('A', toEditForm(order)),
  )
  await screen.findByText(told)
})

it('still says that the order is larger than the position once the price has moved', async () => {
  vi.mocked(useShowReduceOnlyWarning).mockReturnValue(true)
  const { store } = open(TradingActionContext.CREATE, setFuturesOrderFormOrderType(SYMBOL, 'market'))
  await screen.findByText(/^This order is larger than your open position/)
  prices.ask = 120
  act(() => void store.dispatch(setFuturesLeveragePreferences([{ symbol: SYMBOL, maxLeverage: 2 }])))
  await screen.findByText(/^The price has changed by 20.*This order is larger than your open position/)
})
