import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { removeOrders, setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { addLoadingAction } from '@veltra/framework/loading'
import { DialogHost, type DialogTheme } from '@veltra/platform/DialogHost'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { successEditOrder } from '@veltra/order-form/draft/actions'
import { cancelAllOrders } from '@veltra/orders/cancelling/actions'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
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
  render(<DialogHost theme={THEME} ok="OK" />)
  expect(screen.queryByRole('dialog')).toBeNull()
  act(() => void store.dispatch(load({}, 'ANOTHER')))
  await screen.findByText('Order no longer open')
})

/** The exchange has filled the order. */
const tellEnd = (transaction_id: string) =>
  queryClient.setQueryData(readOrder.cacheKeys({ path: { orderId: transaction_id } }), {
    result: {
      transaction_id,
      status: 'closed',
      open_time: '1',
      close_time: '2',
      volume: '2',
      volume_executed: '2',
      price: '39000',
      cost: '78000',
      fee: '1',
      details: { pair: 'BTC/USD', order_type: 'limit', type: 'buy', price: '40000', leverage: 'none' },
    },
  })

it('offers neither to edit nor to cancel an order while all are being cancelled', async () => {
  const { store } = open({}, load())
  const cancel = await screen.findByRole('button', { name: 'Cancel order' })
  const edit = screen.getByRole('button', { name: 'Edit order' })
  act(() => void store.dispatch(addLoadingAction(cancelAllOrders.type)))
  expect([edit, cancel].map(button => button.ariaDisabled)).toEqual(['true', 'true'])
})

it('tells what became of an order that was filled elsewhere, and offers nothing more for it', async () => {
  const { store } = open({}, load())
  await screen.findByRole('button', { name: 'Cancel order' })
  act(() => void store.dispatch(removeOrders(['OLD'])))
  expect(readRow('Limit price')).toContain('$40,000.0 ')
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull()
  tellEnd('OLD')
  await waitFor(() => expect(readRow('Status')).toBe('StatusFilled'))
})

it('follows an edited order to its new id, also when that was filled at once', async () => {
  const { store } = open({}, load())
  await screen.findByText('OLD')
  act(() => {
    store.dispatch(successEditOrder('OLD', 'NEW'))
    store.dispatch(removeOrders(['OLD']))
  })
  // The exchange has yet to list the new one.
  expect(document.body.textContent).not.toContain('40,000')
  act(() => void store.dispatch(load({ price: 45_000 }, 'NEW')))
  await screen.findByText('NEW')
  expect(readRow('Limit price')).toContain('$45,000.0 ')

  tellEnd('FILLED')
  act(() => {
    store.dispatch(successEditOrder('NEW', 'FILLED'))
    store.dispatch(removeOrders(['NEW']))
  })
  await screen.findByText('FILLED')
  expect(readRow('Status')).toBe('StatusFilled')
  expect(screen.queryByRole('button', { name: 'Cancel order' })).toBeNull()
  // Neither in the heading.
  expect(document.body.textContent).not.toContain('45,000')
})

it.each([
  ['an open order', []],
  ['one that was filled meanwhile', ['OLD']],
])('leads from %s to the order that follows', async (_from, filled) => {
  const { store } = open(
    { hasConditionalOrder: true },
    load({ conditionalClose: 'limit', contingent: { orderType: 'limit', price: '+5%' } }),
  )
  const tab = await screen.findByRole('tab', { name: 'Conditional close' })
  act(() => void store.dispatch(removeOrders(filled)))
  fireEvent.click(tab)
  expect((await screen.findByTestId('BTCUSDlabel')).textContent).toBe('Sell BTC')
  expect(getCurrentRoute()?.name).toBe('ConditionalOrders')
})
