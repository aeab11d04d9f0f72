import type { RootState } from '@veltra/framework/state'
import { isUnfilled } from '@veltra/order-form/outcome'
import { futuresOrdersHistorySelector } from '../history/selectors'
import { futuresOpenOrdersByInstrumentSelector, futuresTradesByInstrumentSelector } from '../slice/orders'
import { transformFuturesOrdersResponse, type FuturesHistoryOrder } from '../symbols/orderHistory'
import { getHistoricSize, readFuturesOutcome, type OutcomeClient } from '../trading/outcome'
import type { NewFuturesOrder } from './payload'

/** The ids of the orders of a market that the user has already. What is found later besides them may be the one that was sent. */
export const findKnownOrders = ({ symbol: instrument }: NewFuturesOrder, state: RootState): string[] => {
  const open = futuresOpenOrdersByInstrumentSelector(state, { instrument }).map(({ orderId }) => orderId)
  const traded = futuresTradesByInstrumentSelector(state, { instrument }).map(
    trade => trade.order_transaction_id,
  )
  const past = (futuresOrdersHistorySelector(state) ?? [])
    .filter(({ tradeable }) => tradeable === instrument)
    .map(({ uid }) => uid)
  return [...new Set([...open, ...traded, ...past])]
}

const isSame = (one: string | undefined, other: number | null | undefined) =>
  Number(one ?? 0) === Number(other ?? 0)

/** Whether an order may be the one that this request has placed. The venue may cut an order that only reduces a position. */
const isLike = (order: FuturesHistoryOrder, request: NewFuturesOrder) => {
  const size = getHistoricSize(order)
  return (
    order.tradeable === request.symbol &&
    order.direction.toLowerCase() === request.side &&
    (request.reduceOnly ? size.lte(request.size) : size.eq(request.size)) &&
    isSame(order.limitPrice, request.limitPrice) &&
    (order.stopPrice === undefined || isSame(order.stopPrice, request.stopPrice))
  )
}

interface SentOrder {
  readonly known?: readonly string[]
  /** Milliseconds since the epoch. */
  readonly startedAt: number
}

/** The clocks of a device and of the venue may differ by so much. */
const HOUR_IN_MS = 60 * 60 * 1000

/**
 * What has become of an order that was sent, and of which the answer doesn't tell: one like it has appeared since. Nothing when
 * there is none. Fails when nobody can tell, and then neither the order nor its refusal is certain.
 */
export const findSentOrder = async (
  request: NewFuturesOrder,
  { known = [], startedAt }: SentOrder,
  client: OutcomeClient,
) => {
  const orders = transformFuturesOrdersResponse(await client.getOrders({ count: 30 })).filter(
    order =>
      order.event === 'OrderPlaced' &&
      order.timestamp > startedAt - HOUR_IN_MS &&
      !known.includes(order.uid) &&
      isLike(order, request),
  )
  const outcomes = await Promise.all(orders.map(({ uid }) => readFuturesOutcome(uid, client)))
  return outcomes.find(outcome => !isUnfilled(outcome)) ?? outcomes[0]
}
