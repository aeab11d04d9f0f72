import i18next from 'i18next'

/** What can become of an order. */
export const FuturesOrderEventType = {
  OrderPlaced: 'OrderPlaced',
  OrderRejected: 'OrderRejected',
  OrderCancelled: 'OrderCancelled',
  OrderUpdated: 'OrderUpdated',
  OrderEditRejected: 'OrderEditRejected',
  OrderNotFound: 'OrderNotFound',
} as const
export type FuturesOrderEventType = keyof typeof FuturesOrderEventType

export const FuturesOrderEventOrderType = {
  InstantOrCancel: 'IoC',
  Limit: 'Limit',
  Post: 'Post',
  Liquidation: 'Liquidation',
  Assignment: 'Assignment',
  Stop: 'Stop',
  Unwind: 'Unwind',
  Market: 'Market',
} as const
export type FuturesOrderEventOrderType =
  (typeof FuturesOrderEventOrderType)[keyof typeof FuturesOrderEventOrderType]

/** An order in the venue's history. Amounts and prices are decimal texts. */
export interface HistoricOrder {
  uid: string
  tradeable: string
  direction: 'Buy' | 'Sell'
  quantity: string
  filled: string
  limitPrice?: string
  stopPrice?: string
  orderType: string
  reduceOnly?: boolean
}

interface HistoryEventBody {
  order?: HistoricOrder
  newOrder?: HistoricOrder
  attemptedOrder?: HistoricOrder
  reason?: string
}

export interface HistoryElement {
  uid: string
  /** Milliseconds since the epoch, maybe as a text. */
  timestamp: number | string
  event?: Partial<Record<FuturesOrderEventType, HistoryEventBody>>
}

/** One event of an order, with the order as it then was. */
export interface FuturesHistoryOrder extends HistoricOrder {
  /** Of the event; the order's own is `uid`. */
  readonly id: string
  /** Milliseconds since the epoch. */
  readonly timestamp: number
  readonly event: FuturesOrderEventType
  readonly reason?: string
  readonly postOnly: boolean
}

const SHOWN_EVENTS = [
  'OrderCancelled',
  'OrderPlaced',
  'OrderRejected',
  'OrderUpdated',
  'OrderEditRejected',
] as const

const findOrder = (
  kind: FuturesOrderEventType,
  { order, newOrder, attemptedOrder }: HistoryEventBody,
): { order?: HistoricOrder; event: FuturesOrderEventType } => {
  if (kind === 'OrderUpdated' && newOrder) return { order: newOrder, event: kind }
  if (kind === 'OrderEditRejected' && attemptedOrder) return { order: attemptedOrder, event: kind }
  return { order, event: kind === 'OrderCancelled' || kind === 'OrderRejected' ? kind : 'OrderPlaced' }
}

const toHistoryOrder = ({ uid: id, timestamp, event = {} }: HistoryElement): FuturesHistoryOrder[] => {
  const kind = SHOWN_EVENTS.find(name => event[name])
  const body = kind && event[kind]
  if (!body) return []
  const found = findOrder(kind, body)
  if (!found.order) return []
  const postOnly = found.order.orderType === FuturesOrderEventOrderType.Post
  const orderType = postOnly ? FuturesOrderEventOrderType.Limit : found.order.orderType
  return [
    {
      ...found.order,
      id,
      timestamp: Number(timestamp),
      event: found.event,
      reason: body.reason,
      postOnly,
      orderType,
    },
  ]
}

export const transformFuturesOrdersResponse = ({ elements }: { elements: readonly HistoryElement[] }) =>
  elements.flatMap(toHistoryOrder)

/** After these the order was as before. */
const FRUITLESS: readonly FuturesOrderEventType[] = ['OrderEditRejected', 'OrderRejected']

/** Whether this event is the last that has befallen its order: what has become of it, it alone tells. */
export const isLatestEvent = (
  { id, uid, event }: FuturesHistoryOrder,
  events: readonly FuturesHistoryOrder[] | null,
) => {
  if (FRUITLESS.includes(event)) return false
  const latest = events?.find(order => order.uid === uid && !FRUITLESS.includes(order.event))
  return !latest || latest.id === id
}

const STATUS_KEYS: Partial<Record<string, string>> = {
  OrderCancelled: 'canceled',
  OrderEditRejected: 'editRejected',
  OrderRejected: 'rejected',
  OrderPlaced: 'placed',
  OrderUpdated: 'updated',
}

export const getFutureHistoricalOrderStatus = (event: FuturesOrderEventType) => {
  const key = STATUS_KEYS[event]
  return key ? i18next.t(`Trades.Orders.status.${key}`) : ''
}
