import { act, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { futuresApiService } from '@veltra/futures/api/service'
import {
  futuresResetSession,
  removeOrders,
  setFuturesSignedIn,
  setOpenOrders,
} from '@veltra/futures/slice/actions'
import { transformOpenOrderFromFutures } from '@veltra/futures/symbols/transforms'
import { createVenue } from '@veltra/futures/testing'
import { MARKETS } from '@veltra/orders/testing'
import { renderScreen } from '../../../../testing'
import { OpenOrderDetailNavigator } from './screens/OpenOrderDetailNavigator'

const ORDER = transformOpenOrderFromFutures({
  order_id: 'F',
  instrument: 'PF_XBTUSD',
  type: 'limit',
  limit_price: 40_000,
  qty: 1.5,
  filled: 0.5,
  direction: 1,
  time: 0,
})

/** The rows, each with its label and its value. */
const readRow = (label: string) => screen.queryByText(label)?.parentElement?.parentElement?.textContent

it('tells how much of a futures order is filled, and how it has ended with the terms that it had last', async () => {
  const venue = createVenue()
  vi.spyOn(futuresApiService, 'getOrders').mockImplementation(venue.client.getOrders)
  vi.spyOn(futuresApiService, 'getTradesHistory').mockImplementation(venue.client.getTradesHistory)
  const { store } = renderScreen(
    { screen: OpenOrderDetailNavigator, params: { orderId: 'F' } },
    ...MARKETS,
    setFuturesSignedIn(true),
    setOpenOrders({ F: ORDER }),
  )
  await screen.findByRole('button', { name: 'Cancel order' })
  expect([readRow('Status'), readRow('Executed')]).toEqual(['StatusPartially filled 25%', 'Executed0.5 BTC'])

  act(() => void store.dispatch(futuresResetSession()))
  expect(screen.queryByRole('button', { name: 'Cancel order' })).not.toBeNull()

  venue.place('F', '2')
  venue.trade('F', '1', '90')
  venue.change('F', '2', '1')
  venue.cancel('F', '2', '1')
  act(() => void store.dispatch(removeOrders(['F'])))
  await waitFor(() => expect(readRow('Status')).toBe('StatusCanceled'))
  expect(['Quantity', 'Limit price', 'Executed', 'Average price'].map(readRow)).toEqual([
    'Quantity3 BTC',
    'Limit price$100.0 USD',
    'Executed1 BTC',
    'Average price$90.0 USD',
  ])
})
