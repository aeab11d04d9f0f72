import { fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import * as orders from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { ORDER_HISTORY_KEY } from '@veltra/orders/closedOrders/historyPage'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { DeepLinkHistoricalOrderDetail } from './screens/DeepLinkHistoricalOrderDetail'

const getOrderHistory = vi.spyOn(orders, 'getOrderHistory')

const page = (...ids: string[]) => ({
  closed: ids.map(transaction_id => ({
    transaction_id,
    status: 'closed',
    open_time: '1000',
    close_time: '2000',
    volume: '2',
    volume_executed: '2',
    price: '39000',
    cost: '78000',
    fee: '5',
    details: { pair: 'BTC/USD', order_type: 'market', type: 'buy', price: '0', leverage: 'none' },
  })),
  close_count: ids.length,
})

const answer = (...ids: string[]) => ({ data: { result: page(...ids) } }) as never

beforeEach(() => {
  getOrderHistory.mockReset()
  queryClient.setDefaultOptions({ queries: { retry: false } })
})

it('waits for the answer that can hold the order, whatever the history held before', async () => {
  let tell: (value: never) => void = () => undefined
  getOrderHistory.mockReturnValue(new Promise(resolve => (tell = resolve)))
  renderScreen({ screen: DeepLinkHistoricalOrderDetail, params: { orderId: 'NEW' } }, ...MARKETS)
  queryClient.setQueryData(ORDER_HISTORY_KEY, { pages: [page('OLD')], pageParams: [undefined] })
  await waitFor(() => expect(getOrderHistory).toHaveBeenCalled())
  expect(screen.queryByText('Order ID')).toBeNull()
  tell(answer('NEW', 'OLD'))
  expect((await screen.findByText('Price')).parentElement?.parentElement?.textContent).toContain('39,000')
})

it('offers to search again when the history could not be loaded', async () => {
  getOrderHistory.mockRejectedValue(new Error('offline'))
  renderScreen({ screen: DeepLinkHistoricalOrderDetail, params: { orderId: 'A' } }, ...MARKETS)
  const retry = await screen.findByRole('button', { name: 'Try again' })
  getOrderHistory.mockResolvedValue(answer('A'))
  fireEvent.click(retry)
  await screen.findByText('Order ID')
})
