import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { removeOrders, setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import {
  removeOrders as removeFuturesOrders,
  setFuturesSignedIn,
  setOpenOrders as setFuturesOrders,
  setTrades,
} from '@veltra/futures/slice/actions'
import type { FuturesOpenOrder, FuturesTrade } from '@veltra/futures/symbols/records'
import { DialogHost, type DialogTheme } from '@veltra/platform/DialogHost'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import {
  EDIT_OUTCOME_UNKNOWN,
  setError,
  setOrderEditing,
  successEditOrder,
} from '@veltra/orders/edit/actions'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { OpenOrderDetail } from './components/OpenOrderDetail'
import { EditOrderProvider } from './EditOrderContext'
import { OpenOrderDetailNavigator } from './screens/OpenOrderDetailNavigator'

const ORDER: Order = {
  type: 'limit',
  side: 'buy',
  size: 2,
  ticker: 'XBTUSD',
  pair: 'XBT/USD',
  price: 40_000,
  price2: null,
  status: 'new',
  leverage: '',
  openedTime: new Date(2026, 0, 5, 9),
  reduceOnly: false,
  volumeExecuted: null,
  averagePrice: null,
  cost: null,
  fee: null,
  flags: {
    volumeInQuoteCurrency: false,
    feeInBaseCurrency: false,
    feeInQuoteCurrency: true,
    noMarketPriceProtection: true,
    postOnly: false,
  },
  conditionalClose: null,
  triggered: false,
  percentFill: 0,
  description: '',
  trigger: null,
  peakOrTroughPrice: null,
  trailingMaxDeviation: null,
  trailingUnit: null,
}

const load = (change: Partial<Order> = {}, orderId = 'OLD') =>
  setOpenOrdersWs({ [orderId]: { ...ORDER, ...change } }, { replace: true })

const open = (params: object, ...actions: Parameters<typeof renderScreen>[1][]) =>
  renderScreen(
    { screen: OpenOrderDetailNavigator, params: { orderId: 'OLD', ...params } },
    ...MARKETS,
    ...actions,
  )

/** The rows, each with its label and its value. */
const readRow = (label: string) => screen.queryByText(label)?.parentElement?.parentElement?.textContent

it.each<[change: Partial<Order>, rows: Record<string, string | undefined>]>([
  [{}, { 'Limit price': '$40,000.0 USD', 'Stop price': undefined, Leverage: undefined }],
  [
    { type: 'stop-loss-limit', price: 40_000, price2: 39_000, trigger: 'index' },
    { 'Limit price': '$39,000.0 USD', 'Stop price': '$40,000.0 USD', 'Trigger signal': 'Index price' },
  ],
  [{ type: 'take-profit-limit', price2: 41_000 }, { 'Profit price': '$40,000.0 USD' }],
  [
    { type: 'market', price: 0, leverage: '5:1' },
    { Price: undefined, Leverage: '5x' },
  ],
  [
    {
      type: 'trailing-stop',
      side: 'sell',
      trailingMaxDeviation: 50,
      trailingUnit: 'quote_currency',
      peakOrTroughPrice: 42_000,
    },
    { 'Trailing offset': '$50.0 USD', 'Peak price': '$42,000.0 USD', 'Trough price': undefined },
  ],
  [
    { type: 'trailing-stop', trailingMaxDeviation: 5, trailingUnit: 'percent', peakOrTroughPrice: 42_000 },
    { 'Trailing offset': '5 %', 'Trough price': '$42,000.0 USD' },
  ],
])('tells the terms of an order: %j', async (change, rows) => {
  open({}, load(change))
  await screen.findByText('Order ID')
  for (const [label, value] of Object.entries(rows)) {
    expect(readRow(label)?.replace(/\s+/g, ' ')).toBe(value && label + value)
  }
})

const button = { background: 'white', text: 'black' }
const THEME: DialogTheme = {
  fontFamily: 'sans-serif',
  backdrop: 'grey',
  surface: 'white',
  title: 'black',
  message: 'black',
  buttons: { primary: button, secondary: button, destructive: button },
}

it('says that an order is gone only once the open orders are known', async () => {
  const { store } = open({})
  render(<DialogHost theme={THEME} />)
  expect(screen.queryByRole('dialog')).toBeNull()
  act(() => void store.dispatch(load({}, 'ANOTHER')))
  await screen.findByText('Order no longer open')
})

it('tells what became of an order that was filled elsewhere, and offers nothing more for it', async () => {
  const answer = {
    transaction_id: 'OLD',
    status: 'closed',
    open_time: '1',
    close_time: '2',
    volume: '2',
    volume_executed: '2',
    price: '39000',
    cost: '78000',
    fee: '1',
    details: { pair: 'BTC/USD', order_type: 'limit', type: 'buy', price: '40000', leverage: 'none' },
  }
  const { store } = open({}, load())
  await screen.findByRole('button', { name: 'Cancel order' })
  act(() => void store.dispatch(removeOrders(['OLD'])))
  expect(readRow('Limit price')).toContain('$40,000.0 ')
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull()
  const key = readOrder.cacheKeys({ path: { orderId: 'OLD' } })
  queryClient.setQueryData(key, { result: answer })
  await waitFor(() => expect(readRow('Status')).toBe('StatusFilled'))
})

it('tells of a futures order whether it was filled or canceled', async () => {
  const order = { ...ORDER, orderId: 'F', instrument: 'PF_XBTUSD', base: 'XBT', quote: 'USD' }
  const { store } = open(
    { orderId: 'F' },
    setFuturesSignedIn(true),
    setFuturesOrders({ F: order as unknown as FuturesOpenOrder }),
  )
  await screen.findByRole('button', { name: 'Cancel order' })
  act(() => void store.dispatch(removeFuturesOrders(['F'])))
  expect(readRow('Status')).toBe('StatusCanceled')
  act(() => void store.dispatch(setTrades({ T: { order_transaction_id: 'F' } as FuturesTrade })))
  expect(readRow('Status')).toBe('StatusFilled')
})

it('follows an edited order to its new id', async () => {
  const { store } = open({}, load())
  await screen.findByText('OLD')
  act(() => void store.dispatch(setOrderEditing('OLD', true)))
  const edit = screen.getByRole('button', { name: 'Edit order' })
  expect(edit.getAttribute('aria-disabled')).toBe('true')

  act(() => {
    store.dispatch(successEditOrder('OLD', 'NEW'))
    store.dispatch(load({ price: 45_000 }, 'NEW'))
  })
  await screen.findByText('NEW')
  expect(readRow('Limit price')).toContain('$45,000.0 ')
  expect(store.getState().editOrder).toMatchObject({ success: {}, editing: {} })
})

it.each([
  ['is left when an edit got no answer, since another may have taken its place', EDIT_OUTCOME_UNKNOWN, 1],
  ['stays when the exchange has refused its edit', 'Order:Cost minimum not met', 0],
])('an order %s', async (_rule, error, times) => {
  const leave = vi.fn()
  const { store } = renderScreen(
    () => (
      <EditOrderProvider initialOrderId="OLD" initialShowEditOrderForm={false}>
        <OpenOrderDetail leave={leave} />
      </EditOrderProvider>
    ),
    ...MARKETS,
    load(),
  )
  await screen.findByText('Order ID')
  act(() => void store.dispatch(setOrderEditing('OLD', true)))
  act(() => void store.dispatch(setError('OLD', error)))
  expect(leave).toHaveBeenCalledTimes(times)
  expect(store.getState().editOrder).toMatchObject({ errors: {}, editing: {} })
})

it('leads to the order that follows, and back', async () => {
  open(
    { hasConditionalOrder: true },
    load({ conditionalClose: 'limit', contingent: { orderType: 'limit', price: '+5%' } }),
  )
  fireEvent.click(await screen.findByRole('tab', { name: 'Conditional close' }))
  expect((await screen.findByTestId('BTCUSDlabel')).textContent).toBe('Sell BTC')
  expect(getCurrentRoute()?.name).toBe('ConditionalOrders')
})
