import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { setOpenOrdersWs } from '@veltra/api/apiSlice/actions/openOrders'
import type { Order } from '@veltra/api/apiSlice/order'
import { storeBundledPositions } from '@veltra/margin/positions/actions'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { cancelOrders } from '@veltra/orders/cancelling/actions'
import { MARKETS } from '@veltra/orders/testing'
import * as dialogs from '@veltra/platform/dialogs'
import { renderScreen } from '../../../../testing'
import { OrderMenu } from './OrderMenu'
import { PositionsMenu } from './PositionsMenu'

const showDialog = vi.spyOn(dialogs, 'showDialog')
beforeEach(() => void showDialog.mockClear())

const ORDER = {
  type: 'limit',
  side: 'buy',
  size: 1,
  pair: 'XBT/USD',
  price: 40_000,
  status: 'new',
  leverage: '',
  percentFill: 0,
  openedTime: new Date(),
  flags: {},
} as Order

const openOrderMenu = async (change: Partial<Order> = {}) => {
  const view = renderScreen(
    { screen: OrderMenu, params: { orderId: 'A' }, name: Routes.OrderActionSheet },
    ...MARKETS,
    setOpenOrdersWs({ A: { ...ORDER, ...change } }, { replace: true }),
  )
  await screen.findByText('Cancel order')
  return view
}

it('offers to edit the orders that can be edited', async () => {
  const { unmount } = await openOrderMenu({ type: 'trailing-stop' })
  expect(screen.getByText('Edit order')).toBeTruthy()
  expect(screen.getByText('Go to BTC/USD')).toBeTruthy()
  unmount()
  await openOrderMenu({ type: 'market' })
  expect(screen.queryByText('Edit order')).toBeNull()
})

it.each([
  ['opens the panel for an order that is untouched', {}, true],
  ['says why a partly filled order stays as it is', { volumeExecuted: 0.5 }, false],
])('%s', async (_rule, change, isEditable) => {
  await openOrderMenu(change)
  fireEvent.click(screen.getByText('Edit order'))
  if (isEditable) {
    await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.OpenOrderDetailModal))
    expect(getCurrentRoute()?.params).toMatchObject({ orderId: 'A', showEditOrderForm: true })
  } else {
    await waitFor(() => expect(showDialog).toHaveBeenCalledOnce())
    expect(getCurrentRoute()?.name).not.toBe(Routes.OpenOrderDetailModal)
  }
})

it('stays open while it cancels the order', async () => {
  const { dispatched } = await openOrderMenu()
  fireEvent.click(screen.getByText('Cancel order'))
  await waitFor(() =>
    expect(dispatched.filter(({ type }) => type === cancelOrders.type)).toMatchObject([
      { payload: { orderIds: ['A'] } },
    ]),
  )
  expect(screen.getByText('Cancel order')).toBeTruthy()
})

const POSITION = {
  pair: 'XBTUSD',
  base: 'XBT',
  quote: 'USD',
  type: 'buy',
  volume: '1',
  volume_open: '1',
  averagePrice: '40000',
  profitAndLoss: '+1%',
  net: '400',
  leverage: '5',
  positions: 3,
} as OpenPosition

it('closes or settles a margin position, and says when it is gone, not when nobody knows', async () => {
  const { store } = renderScreen(
    { screen: PositionsMenu, params: { assetPairId: 'XBTUSD' }, name: Routes.PositionActionSheet },
    ...MARKETS,
    storeBundledPositions({ XBTUSD: POSITION }),
  )
  await screen.findByText('Settle position')
  expect(screen.getByText('Close position')).toBeTruthy()
  expect(screen.queryByText('Edit position')).toBeNull()

  // As at the end of a session.
  act(() => void store.dispatch(storeBundledPositions(null as never)))
  expect(showDialog).not.toHaveBeenCalled()
  act(() => void store.dispatch(storeBundledPositions({})))
  await waitFor(() =>
    expect(showDialog).toHaveBeenCalledWith(expect.objectContaining({ title: 'Position no longer open' })),
  )
})
