import { withTimeout } from 'es-toolkit/promise'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { TimeInForce } from '@veltra/api/enumerations'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import type { readOrder } from '@veltra/api/operations/orders'
import type { RootState } from '@veltra/framework/state'
import type { AcceptedAs } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { getHeldHistory } from '../closedOrders/historyPage'

/** Nobody waits longer to hear that an order was placed. */
const PATIENCE_IN_MS = 3000

const AT_ONCE: readonly string[] = ['market', 'settle-position']

/** An order that trades at once or never, once that has been decided. */
const readEnd = async ({ request }: ReviewedOrder, orderId: string, read: typeof readOrder) => {
  if (request.time_in_force !== TimeInForce.IOC && !AT_ONCE.includes(request.order_type)) return undefined
  const waiting = new AbortController()
  const timer = setTimeout(() => waiting.abort(), PATIENCE_IN_MS)
  try {
    const { result } = (await read({ path: { orderId }, options: { signal: waiting.signal } })).data
    return result.status === 'closed' || result.status === 'canceled' ? result : undefined
  } catch {
    return undefined
  } finally {
    clearTimeout(timer)
  }
}

/** A fee that can't be paid on top is taken from what the trade brings, whatever the user has chosen. */
const readFeeCurrency = ({ base, quote, feeCurrency }: TradeDetails, flags: readonly string[] = []) => {
  if (flags.includes('fcib')) return base
  return flags.includes('fciq') ? quote : feeCurrency
}

const toTraded = (summary: TradeDetails, order: InternalApiOrder) => ({
  ...summary,
  amount: Number(order.volume_executed),
  price: Number(order.price),
  total: Number(order.cost),
  feeEstimation: Number(order.fee),
  feeCurrency: readFeeCurrency(summary, order.order_flags),
  isTraded: true,
})

const hasEndedUntraded = ({ status, volume_executed }: InternalApiOrder) =>
  status === 'canceled' && !(Number(volume_executed) > 0)

/** Tells from then on how an order of the user's stood at this moment; of one that came later nothing. */
export const rememberOrders = async (state: RootState, loadHistory: () => Promise<unknown>) => {
  // Without the history, an order that isn't open counts as new.
  await withTimeout(loadHistory, PATIENCE_IN_MS).catch(() => undefined)
  const open = Object.keys(spotOpenOrdersSelector(state) ?? {})
  const closed = getHeldHistory()?.pages.flatMap(page => page.closed) ?? []
  const standings = new Map<string, 'placed' | 'untraded'>(open.map(id => [id, 'placed']))
  for (const order of closed) {
    standings.set(String(order.transaction_id), hasEndedUntraded(order) ? 'untraded' : 'placed')
  }
  return (orderId: string) => standings.get(orderId)
}

interface Outcome {
  readonly acceptedAs: AcceptedAs
  /** With what was traded in place of what was expected, where that is known. */
  readonly summary: TradeDetails
}

/** What has become of an order that the exchange has taken. */
export const learnOutcome = async (
  order: ReviewedOrder,
  orderId: string,
  read: typeof readOrder,
): Promise<Outcome> => {
  const { summary } = order
  const end = await readEnd(order, orderId, read)
  if (!end) return { acceptedAs: 'created', summary }
  if (Number(end.volume_executed) > 0) return { acceptedAs: 'created', summary: toTraded(summary, end) }
  return { acceptedAs: end.status === 'canceled' ? 'unfilled' : 'created', summary }
}
