import { act, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { setFuturesOrdersHistory } from '@veltra/futures/history/actions'
import type { FuturesHistoryOrder } from '@veltra/futures/symbols/orderHistory'
import { renderScreen } from '../../../testing'
import { FuturesHistoricalOrderDetailModal } from './screens/FuturesHistoricalOrderDetailModal'

const ORDER: FuturesHistoryOrder = {
  id: 'E',
  uid: 'O',
  tradeable: 'PF_XBTUSD',
  direction: 'Buy',
  quantity: '2',
  filled: '0',
  limitPrice: '50000',
  orderType: 'Limit',
  postOnly: false,
  timestamp: 0,
  event: 'OrderPlaced',
}

it.each<[string, string, Partial<FuturesHistoryOrder>]>([
  ['Opened', 'waits', {}],
  ['Edited', 'waits after a change', { event: 'OrderUpdated' }],
  ['Closed', 'was canceled', { event: 'OrderCancelled' }],
  ['Closed', 'has traded', { quantity: '0', filled: '2' }],
])('tells when an order was "%s" that %s', (label, _, change) => {
  renderScreen(
    { screen: FuturesHistoricalOrderDetailModal, params: { orderId: 'E' } },
    setFuturesOrdersHistory([{ ...ORDER, ...change }]),
  )
  expect(screen.queryAllByText(/^(Opened|Closed)$|^Edited$/).at(-1)?.textContent).toBe(label)
})

it('keeps an order in sight that newer ones push off the page', () => {
  const { store } = renderScreen(
    { screen: FuturesHistoricalOrderDetailModal, params: { orderId: 'E' } },
    setFuturesOrdersHistory([ORDER]),
  )
  act(() => void store.dispatch(setFuturesOrdersHistory([{ ...ORDER, id: 'F' }])))
  expect(screen.getByText('Opened')).toBeTruthy()
})
