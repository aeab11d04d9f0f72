import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import {
  setFuturesOrderFormActiveInstrument,
  setFuturesOrderFormPrefilled,
  submitFuturesOrder,
} from '@veltra/futures/orderForm/actions'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { Routes } from '@veltra/navigation/Routes'
import { applyOutcome, type OrderOutcome } from '@veltra/order-form/outcome'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { MARKETS } from '@veltra/orders/testing'
import { showDialog } from '@veltra/platform/dialogs'
import { renderScreen } from '../../../../testing'
import { FuturesOrderConfirmation } from './FuturesOrderConfirmation'

vi.mock('@veltra/platform/dialogs', { spy: true })
// The swipe measures its way, and nothing has a size here.
vi.mock('@veltra/design/swipe-to-confirm', () => ({
  SwipeToConfirm: ({ onComplete }: { onComplete: () => void }) => <button onClick={onComplete}>Swipe</button>,
}))

const SYMBOL = 'PF_XBTUSD'
const market = createFuturesSymbol({ symbol: SYMBOL, tickSize: 1, contractValueTradePrecision: 2 })!

const open = (tradingActionContext: TradingActionContext) =>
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

it('says that there is nothing left to change once the order is gone', () => {
  open(TradingActionContext.EDIT)
  expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title: 'Order no longer open' }))
})
