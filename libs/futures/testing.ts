/*
 * Keeps an order history and a trade history in memory for tests, behind a mocked client that
 * returns both lists as they are at the time of the call. The helpers put each new entry in front
 * and stamp it with the current time, so fake timers control the timestamps. The lists don't
 * affect each other: a trade leaves the filled amount of its order's events as it was.
 */
import { vi } from 'vitest'
import type { FuturesApiService } from './api/FuturesApiService'
import type { HistoricOrder, HistoryElement } from './symbols/orderHistory'

type Trade = Awaited<ReturnType<FuturesApiService['getTradesHistory']>>['elements'][number]

const SELL = { tradeable: 'PF_XBTUSD', direction: 'Sell', orderType: 'Limit', limitPrice: '100' } as const

/** The histories of a futures venue, the latest entry first. */
export const createVenue = () => {
  const [events, trades]: [HistoryElement[], Trade[]] = [[], []]
  // The order stands under both keys, so that a reader finds it whichever one it looks at for this
  // kind of event.
  const record = (
    kind: string,
    order: Pick<HistoricOrder, 'uid' | 'quantity' | 'filled'> & Partial<HistoricOrder>,
  ) =>
    events.unshift({
      uid: `${kind} ${events.length}`,
      timestamp: Date.now(),
      event: { [kind]: { order: { ...SELL, ...order }, newOrder: { ...SELL, ...order } } },
    })
  return {
    client: {
      getOrders: vi.fn(async () => ({ elements: events })),
      getTradesHistory: vi.fn(async () => ({ elements: trades })),
    },
    place: (uid: string, quantity: string) => record('OrderPlaced', { uid, quantity, filled: '0' }),
    // The terms are spread first, so they can't override the uid, quantity or filled amount.
    change: (uid: string, quantity: string, filled = '0', terms: Partial<HistoricOrder> = {}) =>
      record('OrderUpdated', { ...terms, uid, quantity, filled }),
    cancel: (uid: string, quantity: string, filled = '0') =>
      record('OrderCancelled', { uid, quantity, filled }),
    trade: (uid: string, quantity: string, price: string) =>
      trades.unshift({
        event: {
          execution: {
            execution: {
              uid: `T${trades.length}`,
              quantity,
              price,
              timestamp: Date.now(),
              order: { ...SELL, uid },
            },
          },
        },
      }),
  }
}
