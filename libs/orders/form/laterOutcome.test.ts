import { act, renderHook } from '@testing-library/react'
import { delay } from 'es-toolkit/promise'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { createVenue } from '@veltra/futures/testing'
import { readNewOutcome as readNewFuturesOutcome } from '@veltra/futures/trading/outcome'
import { useLaterOutcome } from '@veltra/order-form/useLaterOutcome'
import { readNewOutcome } from './outcome'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const SLOW_IN_MS = 8000

const RECORD = {
  transaction_id: 'spot',
  status: 'closed',
  volume: '1',
  volume_executed: '1',
  cost: '50',
  details: { pair: 'BTC/USD' },
} as InternalApiOrder

const readSpot = (orderId: string, patience: number) =>
  readNewOutcome(
    orderId,
    async (_orderId, signal) => {
      await delay(SLOW_IN_MS, { signal })
      return RECORD
    },
    { order_type: 'market' },
    patience,
  )

const readFutures = (orderId: string, patienceInMs: number) => {
  const { client, place, trade } = createVenue()
  place(orderId, '1')
  trade(orderId, '1', '50')
  const getOrders = () => delay(SLOW_IN_MS).then(client.getOrders)
  const getTradesHistory = () => delay(SLOW_IN_MS).then(client.getTradesHistory)
  return readNewFuturesOutcome(
    orderId,
    { getOrders, getTradesHistory },
    { orderType: 'market' },
    { patienceInMs },
  )
}

it.each([
  ['spot', readSpot],
  ['futures', readFutures],
])('learns how an order went from an exchange that answers slowly: %s', async (orderId, read) => {
  const { result } = renderHook(() => useLaterOutcome({ orderId, rest: 'unknown' }, read))
  await act(() => vi.advanceTimersByTimeAsync(3 * SLOW_IN_MS))
  expect(result.current).toMatchObject({ rest: 'none', traded: { cost: '50' } })
})
