import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { storeOpenOrders } from '@veltra/api/apiSlice/actions/openOrders'
import * as orders from '@veltra/api/operations/orders'
import type { Action } from '@veltra/framework/createAction'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { DeepLinkHistoricalOrderDetail } from './screens/DeepLinkHistoricalOrderDetail'

const readOrder = vi.spyOn(orders, 'readOrder')

const answer = (status: string) => {
  const result = {
    transaction_id: 'A',
    status,
    open_time: '1000',
    close_time: '2000',
    volume: '2',
    volume_executed: '2',
    price: '39000',
    cost: '78000',
    fee: '5',
    details: { pair: 'BTC/USD', order_type: 'market', type: 'buy', price: '0', leverage: 'none' },
  }
  return { data: { result } } as never
}
const OPEN = storeOpenOrders({ A: { pair: 'XBT/USD' } as never })
const openLink = (...actions: Action[]) =>
  renderScreen(
    {
      screen: DeepLinkHistoricalOrderDetail,
      name: Routes.DeepLinkHistoricalOrderDetail,
      params: { orderId: 'A' },
    },
    ...MARKETS,
    ...actions,
  )

beforeEach(() => void readOrder.mockReset())

it('shows the order, also after a failure to load it', async () => {
  readOrder.mockRejectedValue(new Error('offline'))
  openLink()
  const retry = await screen.findByRole('button', { name: 'Try again' })
  readOrder.mockResolvedValue(answer('closed'))
  fireEvent.click(retry)
  expect((await screen.findByText('Price')).parentElement?.parentElement?.textContent).toContain('39,000')
})

it('leads to an open order while a part of it waits, and shows it once it is filled', async () => {
  readOrder.mockResolvedValue(answer('open'))
  openLink(OPEN)
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({ name: Routes.OpenOrderDetailModal, params: { orderId: 'A' } }),
  )
  readOrder.mockResolvedValue(answer('closed'))
  act(() => navigationService.navigate(Routes.DeepLinkHistoricalOrderDetail, { orderId: 'A' }))
  expect(await screen.findByText('Price')).toBeTruthy()
  expect(getCurrentRoute()?.name).toBe(Routes.DeepLinkHistoricalOrderDetail)
})

it('leads to an open order once the user is back from what has opened above meanwhile', async () => {
  let tell = (_answer: never) => {}
  readOrder.mockReturnValue(new Promise(resolve => (tell = resolve)) as never)
  openLink(OPEN)
  await waitFor(() => expect(readOrder).toHaveBeenCalled())
  act(() => navigationService.navigate(Routes.HistoryNavigator, { tab: 'orders' }))
  tell(answer('open'))
  await act(() => new Promise(resolve => setTimeout(resolve, 20)))
  expect(getCurrentRoute()?.name).not.toBe(Routes.OpenOrderDetailModal)
  act(() => navigationService.goBack())
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(Routes.OpenOrderDetailModal))
})

it('waits for the record of an order that has just been filled', async () => {
  readOrder.mockResolvedValueOnce(answer('open')).mockResolvedValue(answer('closed'))
  openLink()
  expect(await screen.findByText('Price', {}, { timeout: 5000 })).toBeTruthy()
  expect(getCurrentRoute()?.name).toBe(Routes.DeepLinkHistoricalOrderDetail)
})
