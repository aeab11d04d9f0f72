/*
 * Checks how readFuturesOutcome deals with a history that lags behind, using fake timers so that
 * its pauses take no real time.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createVenue } from '../testing'
import { isEnded, readFuturesOutcome } from './outcome'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A venue that shows what has happened only later, to a trader who has done a lot before. */
const setUp = () => {
  const venue = createVenue()
  // Each page names a next one, so the history never ends by itself; only the reach 'latest' keeps
  // the reader on the first page.
  const getOrders = vi.fn(async ({ continuation_token = '0' }: { continuation_token?: string }) => {
    const { elements } = await venue.client.getOrders()
    const page = Number(continuation_token)
    return { elements: page ? [] : elements, continuationToken: String(page + 1) }
  })
  const read = async (isDecided?: typeof isEnded) => {
    const outcome = readFuturesOutcome(
      { orderId: 'A', reach: 'latest', isDecided },
      { ...venue.client, getOrders },
    )
    // The read has to start before the clock moves and be awaited after it, as its pauses would
    // otherwise never end.
    await vi.advanceTimersByTimeAsync(3000)
    return outcome
  }
  return { venue, getOrders, read }
}

it('waits for an order that comes late into the history, and asks a few times for what is new alone', async () => {
  const { venue, getOrders, read } = setUp()
  setTimeout(() => {
    venue.place('A', '1')
    venue.trade('A', '1', '50')
  }, 1000)
  expect(await read(isEnded)).toMatchObject({ rest: 'none', traded: { cost: '50' } })
  // The pauses begin at 300 ms and grow, so three looks come before the order is placed at 1000 ms
  // and the fourth finds it.
  expect(getOrders.mock.calls).toHaveLength(4)
  expect(getOrders.mock.calls.some(([query]) => query.continuation_token)).toBe(false)
})

it('tells nothing of an order that can’t wait as long as the history says that it does', async () => {
  const { venue, read } = setUp()
  venue.place('A', '1')
  // A waiting order never satisfies isEnded, so this read goes on until patience ends. Without
  // that check the first look decides.
  expect(await read(isEnded)).toEqual({ orderId: 'A', rest: 'unknown' })
  expect(await read()).toMatchObject({ rest: 'waits' })
})
