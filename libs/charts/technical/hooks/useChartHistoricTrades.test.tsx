import { act, renderHook } from '@testing-library/react'
import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getTradesHistory } from '@veltra/api/operations/trades'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { historicTradesForAssetPairSelector } from '@veltra/orders/trades/selectors'
import { setUpApp } from '@veltra/testing/renderScreen'
import { useChartHistoricTrades } from './useChartHistoricTrades'

const exchange = vi.hoisted(() => ({ feed: undefined as unknown }))
vi.mock('@veltra/api/operations/trades', { spy: true })
vi.mock('@veltra/web-socket/services', async load => {
  const { Subject: Feed } = await import('rxjs')
  const socket = new Feed()
  exchange.feed = socket
  return { ...(await load<object>()), webSocketAuthV2Service: { socket } }
})

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const answer = (...ids: string[]) => {
  const trades = ids.map(transaction_id => ({ transaction_id, pair: 'BTC/USD' }))
  vi.mocked(getTradesHistory).mockResolvedValueOnce({ data: { result: { trades } } } as never)
}

it('loads the trades of a pair, and again once an order of the user has filled', async () => {
  const { wrapper, store } = setUpApp(setCsrfAuth('token'), setAuthenticated(true))
  const readIds = () =>
    historicTradesForAssetPairSelector(store.getState(), { assetPairId: 'XBTUSD' }).map(
      ({ transaction_id }) => transaction_id,
    )
  const tell = (type: string, order_status: string) =>
    (exchange.feed as Subject<object>).next({ channel: 'executions', type, data: [{ order_status }] })

  answer('A')
  renderHook(() => useChartHistoricTrades({ base: 'XBT', quote: 'USD', enabled: true }), { wrapper })
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(readIds()).toEqual(['A'])

  answer('B', 'A')
  answer('C', 'B', 'A')
  tell('update', 'partially_filled')
  tell('update', 'filled')
  tell('update', 'canceled')
  await act(() => vi.advanceTimersByTimeAsync(1100))
  expect(readIds()).toEqual(['B', 'A'])
  // The history may learn of the last part late.
  await act(() => vi.advanceTimersByTimeAsync(5000))
  expect(readIds()).toEqual(['C', 'B', 'A'])
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  expect(getTradesHistory).toHaveBeenCalledTimes(3)
})
