import { delay } from 'es-toolkit/promise'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { TimeInForce } from '@veltra/api/enumerations'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { InternalApiOrder, NewOrder } from '@veltra/api/operations/orderRecords'
import { respectPause } from '@veltra/framework/retryTimer'
import {
  AT_ONCE,
  LONGEST_PAUSE_IN_MS,
  OUTCOME_PATIENCE_IN_MS,
  type OrderOutcome,
} from '@veltra/order-form/outcome'
import { calculateVolumeInBase, CHANGE } from '../openOrders/percentFill'
import type { ReadRecord } from './records'

const FIRST_PAUSE_IN_MS = 300
const PAUSE_GROWTH = 1.5

const ENDED: readonly string[] = ['closed', 'canceled', 'expired']

/** A size in the base asset. An order for a sum of money has none before it trades. */
const readSize = ({ volume, volume_executed, price, cost, order_flags = [], status }: InternalApiOrder) => {
  if (!order_flags.includes('viqc')) return { size: volume }
  const isSpent = status === 'closed' && Number(cost) >= Number(volume) * (1 - CHANGE)
  const size = isSpent ? volume_executed : String(calculateVolumeInBase(volume, price, true))
  return { size, budget: volume }
}

/** What has become of a spot or margin order, by what the exchange keeps of it. */
export const toSpotOutcome = (order: InternalApiOrder): OrderOutcome => {
  const { transaction_id, status, order_flags = [], details } = order
  const [base = '', quote = ''] = details.pair.split('/').map(getInverseCommonAssetName)
  const { size, budget } = readSize(order)
  const amount = order.volume_executed || '0'
  const isWhole = status === 'closed' && Number(amount) >= Number(size)
  const restOfEnded = isWhole ? 'none' : 'canceled'
  return {
    orderId: String(transaction_id),
    size,
    budget,
    traded: {
      amount,
      cost: order.cost || '0',
      fee: order.fee || '0',
      feeCurrency: order_flags.includes('fcib') ? base : quote,
    },
    rest: ENDED.includes(status) ? restOfEnded : 'waits',
  }
}

/** What an order is waited for: whether the exchange has taken it, or whether it has ended, as it can't wait in the book. */
type Awaited = 'taken' | 'ended'

const isThere = ({ status }: InternalApiOrder, awaited: Awaited) =>
  awaited === 'ended' ? ENDED.includes(status) : status !== 'pending'

/** What the exchange refuses now, it may tell in a moment, unless it wants to be left alone. */
const readIfThere = async (read: ReadRecord, ...question: Parameters<ReadRecord>) => {
  try {
    return await read(...question)
  } catch (error) {
    if (isRefusal(error) && respectPause(0, error) === 0) return undefined
    throw error
  }
}

/** An order as the exchange has it. Once patience ends it is what was known by then, and nothing without an answer. */
export const readSpotOrder = async (
  orderId: string,
  read: ReadRecord,
  awaited: Awaited = 'taken',
  patienceInMs = OUTCOME_PATIENCE_IN_MS,
): Promise<InternalApiOrder | undefined> => {
  const patience = new AbortController()
  const { signal } = patience
  const timer = setTimeout(() => patience.abort(), patienceInMs)
  let order: InternalApiOrder | undefined
  try {
    for (let pause = FIRST_PAUSE_IN_MS; !signal.aborted; pause *= PAUSE_GROWTH) {
      order = (await readIfThere(read, orderId, signal)) ?? order
      if (order && isThere(order, awaited)) break
      await delay(Math.min(pause, LONGEST_PAUSE_IN_MS), { signal })
    }
  } catch {
    // What was known before still holds.
  } finally {
    clearTimeout(timer)
  }
  return order
}

/** Asks the exchange what has become of an order. */
export const readSpotOutcome = async (
  ...question: Parameters<typeof readSpotOrder>
): Promise<OrderOutcome> => {
  const order = await readSpotOrder(...question)
  return order ? toSpotOutcome(order) : { orderId: question[0], rest: 'unknown' }
}

/** What has become of a new order. One that can't wait has traded or ended, whatever late records still say. */
export const readNewOutcome = async (
  orderId: string,
  read: ReadRecord,
  { time_in_force, order_type }: Pick<NewOrder, 'time_in_force' | 'order_type'>,
  patienceInMs?: number,
): Promise<OrderOutcome> => {
  const endsAtOnce = time_in_force === TimeInForce.IOC || AT_ONCE.includes(order_type)
  const outcome = await readSpotOutcome(orderId, read, endsAtOnce ? 'ended' : 'taken', patienceInMs)
  return endsAtOnce && outcome.rest === 'waits' ? { orderId, rest: 'unknown' } : outcome
}
