import { limitAsync } from 'es-toolkit/promise'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { watchSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'
import type { OrderOutcome } from './outcome'

/** What has become of an order that was to be canceled. */
export type CancelEnd =
  /** The outcome tells what was traded before, where that is known. */
  | { readonly name: 'canceled'; readonly outcome?: OrderOutcome }
  /** It was traded before it could be canceled. */
  | { readonly name: 'filled'; readonly outcome: OrderOutcome }
  /** It is still open; after a lost answer, nobody knows. */
  | { readonly name: 'refused' | 'unknown'; readonly error: unknown }

/** Gets the ends of all orders of a request at once. */
export type TellCancellation = (ends: readonly CancelEnd[]) => void

/** The exchange has canceled so many at once. */
export const cancelMany = (count: number) => Array<CancelEnd>(count).fill({ name: 'canceled' })

export const toFailedCancellation = (error: unknown): CancelEnd => {
  if (error instanceof SessionEnded) throw error
  return { name: isRefusal(error) ? 'refused' : 'unknown', error }
}

interface Venue {
  cancel: (orderId: string) => Promise<unknown>
  /** What has become of an order that couldn't be canceled. */
  read?: (orderId: string) => Promise<OrderOutcome>
  /** What was traded of an order before it was canceled, where something was. Of several orders nobody is told that. */
  readPart?: (orderId: string) => Promise<OrderOutcome | undefined>
}

/** All orders of a market may be hundreds. */
const MOST_AT_ONCE = 5

const cancelOne = async (
  orderId: string,
  { cancel, read, readPart }: Venue,
  isSessionOver: () => boolean,
): Promise<CancelEnd> => {
  try {
    // Who has signed in while it waited for its turn has asked for nothing.
    if (isSessionOver()) throw new SessionEnded()
    await cancel(orderId)
  } catch (error) {
    const failure = toFailedCancellation(error)
    const outcome = await read?.(orderId)
    if (outcome?.rest === 'canceled') return { name: 'canceled', outcome }
    return outcome?.rest === 'none' ? { name: 'filled', outcome } : failure
  }
  return { name: 'canceled', outcome: await readPart?.(orderId) }
}

/**
 * Cancels orders, each by a request of its own, a few at a time. While one is under way, whoever wants the same order
 * canceled gets its end: a second request would be told that there is no such order.
 */
export const createCanceller = () => {
  const underWay = new Map<string, Promise<CancelEnd>>()
  const cancelInTurn = limitAsync(cancelOne, MOST_AT_ONCE)
  return (orderIds: readonly string[], { readPart, ...others }: Venue) => {
    const venue = orderIds.length === 1 ? { ...others, readPart } : others
    const isSessionOver = watchSession()
    const start = (orderId: string) => {
      const end = cancelInTurn(orderId, venue, isSessionOver).finally(() => underWay.delete(orderId))
      underWay.set(orderId, end)
      return end
    }
    return Promise.all(orderIds.map(orderId => underWay.get(orderId) ?? start(orderId)))
  }
}

/** The orders that are no longer open, by their ids. */
export const getEnded = (orderIds: readonly string[], ends: readonly CancelEnd[]) =>
  orderIds.filter((_id, index) => ['canceled', 'filled'].includes(ends[index]?.name ?? ''))

/** Those that were canceled, and not filled first. */
export const getCanceled = (orderIds: readonly string[], ends: readonly CancelEnd[]) =>
  orderIds.filter((_id, index) => ends[index]?.name === 'canceled')
