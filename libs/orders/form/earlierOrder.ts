import type { NewOrder } from '@veltra/api/operations/orderRecords'
import type { getOpenOrders, getOrderHistory } from '@veltra/api/operations/orders'
import type { RootState } from '@veltra/framework/state'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import { getHeldHistory } from '../closedOrders/historyPage'
import { transformClosedOrdersCollectionFromInternalApi } from '../openOrders/fromInternalApi'
import type { Order } from '../order'
import { toSpotOutcome } from './outcome'

/** Prices that aren't the market's or follow it. */
const PRICED: readonly string[] = [
  'limit',
  'iceberg',
  'stop-loss',
  'take-profit',
  'stop-loss-limit',
  'take-profit-limit',
]

const isSame = (one: number | null | undefined, other: string | undefined) =>
  Number(one ?? 0) === Number(other ?? 0)

/** Whether an order may be the one that this request has placed. The exchange cuts an order that only reduces a position. */
const isLike = (order: Order, request: NewOrder) => {
  const { order_type: type, volume, reduce_only } = request
  const isPriced = PRICED.includes(type)
  return (
    order.pair.replace('/', '') === request.pair &&
    order.side === request.direction &&
    order.type === type &&
    (reduce_only ? order.size <= Number(volume) : isSame(order.size, volume)) &&
    (!isPriced || (isSame(order.price, request.price) && isSame(order.price2, request.price2)))
  )
}

/** The ids of such orders that are known by now. What is found later besides them may be the one that was sent. */
export const findKnownOrders = (request: NewOrder, state: RootState): string[] => {
  const closed = getHeldHistory()?.pages.flatMap(page => page.closed) ?? []
  const known = {
    ...transformClosedOrdersCollectionFromInternalApi(closed),
    ...spotOpenOrdersSelector(state),
  }
  return Object.entries(known).flatMap(([id, order]) => (isLike(order, request) ? [id] : []))
}

interface Client {
  getOpen: typeof getOpenOrders
  getHistory: typeof getOrderHistory
}

/** Clocks and their time zones may be wrong by so much. */
const DAY_IN_MS = 24 * 60 * 60 * 1000

interface LostOrder {
  readonly known?: readonly string[]
  /** Milliseconds since the epoch. */
  readonly startedAt: number
}

/**
 * Looks for an order whose answer was lost: one like it has appeared since. One that has ended without a trade is no reason
 * not to place another.
 */
export const findLostOrder = async (
  request: NewOrder,
  { known = [], startedAt }: LostOrder,
  { getOpen, getHistory }: Client,
) => {
  const [open, history] = await Promise.all([getOpen(), getHistory({ query: { open: false, close: true } })])
  const records = [...open.data.result, ...history.data.result.closed]
  const orders = transformClosedOrdersCollectionFromInternalApi(records)
  // Who repeats an order all day has more of them than are known. The one that was sent is younger than those.
  const lastKnown = Math.max(
    0,
    ...records.filter(it => known.includes(String(it.transaction_id))).map(it => Number(it.open_time) || 0),
  )
  const lost = records.find(record => {
    const id = String(record.transaction_id)
    const order = orders[id]
    const openTime = Number(record.open_time)
    const isOld = openTime < lastKnown || openTime * 1000 < startedAt - DAY_IN_MS
    const hasEndedUntraded = record.status === 'canceled' && !(Number(record.volume_executed) > 0)
    return !!order && !isOld && !hasEndedUntraded && !known.includes(id) && isLike(order, request)
  })
  return lost && { outcome: toSpotOutcome(lost), description: lost.details.description }
}
