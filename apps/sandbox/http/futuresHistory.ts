import type { FuturesOrderEvent, LogEntry } from '../futures/createFuturesBooks'
import type { FuturesDesk } from '../futures/createFuturesDesk'
import { describePrices, type FuturesOrder } from '../futures/order'
import { remainingOf, ZERO } from '../trading/order'

const PAGE = 30

export type Query = Partial<Record<string, string>>

type HistoryEntry = { uid: string; timestamp: number; event: object }

const toMilliseconds = (time: number) => Math.round(time * 1000)

function getOrderType({ terms: { type, isPostOnly, isImmediate }, isForced }: FuturesOrder) {
  if (isForced) return 'Liquidation'
  if (isPostOnly) return 'Post'
  if (isImmediate) return 'IoC'
  return { market: 'Market', limit: 'Limit' }[type as string] ?? 'Stop'
}

const toHistoricOrder = (order: FuturesOrder) => {
  const { limitPrice, stopPrice } = describePrices(order)
  return {
    uid: order.id,
    clientId: order.clientId,
    tradeable: order.contract.symbol,
    direction: order.terms.side === 'buy' ? 'Buy' : 'Sell',
    // What is left of it.
    quantity: remainingOf(order, ZERO).toString(),
    filled: order.executed.toString(),
    limitPrice,
    stopPrice,
    orderType: getOrderType(order),
    reduceOnly: order.terms.isReduceOnly,
    timestamp: toMilliseconds(order.openTime),
  }
}

function toBody({ kind, order, changed, reason }: FuturesOrderEvent) {
  const own = toHistoricOrder(order)
  const other = changed && toHistoricOrder(changed)
  if (kind === 'OrderUpdated') return { oldOrder: own, newOrder: other, reason }
  if (kind === 'OrderEditRejected') return { oldOrder: own, attemptedOrder: other, reason }
  return { order: own, reason }
}

export const listOrderEvents = ({ events }: FuturesDesk): HistoryEntry[] =>
  events.map(event => ({
    uid: event.id,
    timestamp: toMilliseconds(event.time),
    event: { [event.kind]: toBody(event) },
  }))

export const listExecutions = ({ fills, markOf }: FuturesDesk): HistoryEntry[] =>
  fills.map(({ id, order, volume, price, fee, time }) => {
    const timestamp = toMilliseconds(time)
    const execution = {
      uid: id,
      timestamp,
      quantity: volume.toString(),
      price: price.toString(),
      markPrice: markOf(order.contract, time).toString(),
      orderData: { fee: fee.toString() },
      order: toHistoricOrder(order),
    }
    return { uid: id, timestamp, event: { execution: { execution } } }
  })

/** Newest first. The token of the next page is how many entries came before it. */
export function toPage(entries: HistoryEntry[], { count, since, continuation_token: token }: Query) {
  const matching = entries
    .filter(({ timestamp }) => timestamp > Number(since ?? 0))
    .toReversed()
    .toSorted((one, other) => other.timestamp - one.timestamp)
  const start = Number(token ?? 0)
  const end = start + Number(count ?? PAGE)
  const elements = matching.slice(start, end)
  return { elements, len: elements.length, ...(end < matching.length && { continuationToken: String(end) }) }
}

const toLogRecord = ({ id, time, info, contract, fillId, ...amounts }: LogEntry) => ({
  id,
  date: new Date(time * 1000).toISOString(),
  asset: 'USD',
  contract: contract.symbol,
  info,
  booking_uid: `b-${id}`,
  old_balance: amounts.oldBalance.toNumber(),
  new_balance: amounts.newBalance.toNumber(),
  realized_pnl: amounts.profit?.toNumber() ?? null,
  realized_funding: amounts.funding?.toNumber() ?? null,
  fee: amounts.fee?.toNumber() ?? null,
  execution: fillId ?? '',
})

/** Newest first; `to` is the id of the first entry. */
export const toAccountLog = ({ log }: FuturesDesk, { count, info, to }: Query) =>
  log
    .filter(entry => (!info || entry.info === info) && entry.id <= Number(to ?? Infinity))
    .toReversed()
    .slice(0, Number(count ?? PAGE))
    .map(toLogRecord)
