import { act, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { futuresApiService } from '@veltra/futures/api/service'
import { storeFuturesInstruments } from '@veltra/futures/slice/actions'
import { createFuturesSymbol } from '@veltra/futures/symbols/createFuturesSymbol'
import { renderScreen } from '../../../../testing'
import { FuturesTradesHistoryScreen } from './screens/FuturesTradesHistoryScreen'

vi.mock('@veltra/app-shared/polling/getPollingInterval', () => ({ getPollingInterval: () => 50 }))

const market = createFuturesSymbol({ symbol: 'PF_XBTUSD' })!

const createTrade = (uid: string, timestamp: number, quantity: string) => {
  const order = { uid: 'O', direction: 'Buy', orderType: 'Limit', tradeable: market.symbol } as const
  return { event: { execution: { execution: { uid, timestamp, price: '3', quantity, order } } } }
}

it('shows new trades by itself, the first one too', async () => {
  const load = vi.spyOn(futuresApiService, 'getTradesHistory').mockResolvedValue({ elements: [] })
  renderScreen(
    FuturesTradesHistoryScreen,
    setCsrfAuth('held'),
    setAuthenticated(true),
    storeFuturesInstruments([market]),
  )
  await screen.findByText('No trades yet')
  const first = createTrade('A', 5000, '0.17')
  const second = createTrade('B', 9000, '0.28')
  load.mockImplementation(async query => ({ elements: query?.since ? [second, first] : [first] }))
  await screen.findByText(/0\.28/)
  expect(screen.getAllByText(/0\.17/)).toHaveLength(1)
})

it('calls no trades none while their markets are still to come', async () => {
  vi.spyOn(futuresApiService, 'getTradesHistory').mockResolvedValue({
    elements: [createTrade('A', 5000, '0.17')],
  })
  const { store } = renderScreen(FuturesTradesHistoryScreen, setCsrfAuth('held'), setAuthenticated(true))
  await act(() => new Promise(resolve => setTimeout(resolve, 20)))
  expect(screen.queryByText('No trades yet')).toBeNull()
  act(() => void store.dispatch(storeFuturesInstruments([market])))
  expect(await screen.findByText(/0\.17/)).toBeTruthy()
})
