import { act, renderHook } from '@testing-library/react'
import { delay } from 'es-toolkit/promise'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { createVenue } from '@veltra/futures/testing'
import { readNewOutcome as readNewFuturesOutcome } from '@veltra/futures/trading/outcome'
import type { OrderOutcome } from '@veltra/order-form/outcome'
import { useLaterOutcome } from '@veltra/order-form/useLaterOutcome'
import { readNewOutcome } from './outcome'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const RECORD = {
  transaction_id: 'spot',
  status: 'closed',
  volume: '1',
  volume_executed: '1',
  cost: '50',
  details: { pair: 'BTC/USD' },
} as InternalApiOrder

/** How long the exchange takes for each answer, and until its records tell of the order. */
interface Times {
  answer: number
  record: number
}

const askSpot = ({ answer, record }: Times) => {
  const recordedAt = Date.now() + record
  return (orderId: string, patience: number) =>
    readNewOutcome(
      orderId,
      async (_orderId, signal) => {
        await delay(answer, { signal })
        return Date.now() < recordedAt ? { ...RECORD, status: 'pending' } : RECORD
      },
      { order_type: 'market' },
      patience,
    )
}

const askFutures = ({ answer, record }: Times) => {
  const { client, place, trade } = createVenue()
  setTimeout(() => {
    place('futures', '1')
    trade('futures', '1', '50')
  }, record)
  const getOrders = () => delay(answer).then(client.getOrders)
  const getTradesHistory = () => delay(answer).then(client.getTradesHistory)
  return (orderId: string, patienceInMs: number) =>
    readNewFuturesOutcome(orderId, { getOrders, getTradesHistory }, { orderType: 'market' }, { patienceInMs })
}

const SLOW = { answer: 8000, record: 0 }
const LATE = { answer: 10, record: 10_000 }

it.each([
  ['spot', 'answers slowly', askSpot, SLOW, 24_000],
  ['futures', 'answers slowly', askFutures, SLOW, 24_000],
  ['spot', 'records it late', askSpot, LATE, 12_100],
  ['futures', 'records it late', askFutures, LATE, 12_100],
])('learns in time how an order went: %s, when the exchange %s', async (orderId, _, ask, times, limit) => {
  const read = ask(times)
  const { result } = renderHook(() => useLaterOutcome({ orderId, rest: 'unknown' }, read))
  await act(() => vi.advanceTimersByTimeAsync(limit))
  expect(result.current).toMatchObject({ rest: 'none', traded: { cost: '50' } })
})

it('follows an order that waits until it is filled, also past a look that tells nothing', async () => {
  const order = { orderId: 'A', size: '1', traded: { amount: '0', cost: '0', fee: '0', feeCurrency: 'USD' } }
  const waiting: OrderOutcome = { ...order, rest: 'waits' }
  const filled: OrderOutcome = { ...order, traded: { ...order.traded, amount: '1' }, rest: 'none' }
  const read = vi
    .fn<() => Promise<OrderOutcome>>()
    .mockResolvedValue(filled)
    .mockResolvedValueOnce({ orderId: 'A', rest: 'unknown' })
  const { result } = renderHook(() => useLaterOutcome(waiting, read))
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(result.current).toEqual(waiting)
  await act(() => vi.advanceTimersByTimeAsync(30_000))
  expect(result.current).toEqual(filled)
  expect(read).toHaveBeenCalledTimes(2)
})
