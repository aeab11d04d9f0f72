/*
 * Turns the events, fills and log of the futures desk into the records that clients read as
 * history. Order events and executions are brought into one entry shape, which `toPage` filters by
 * time, sorts and cuts into pages. The account log goes another way: it merges transfers with the
 * desk's log and replays them to get the balances. Times come in as seconds; entries carry
 * milliseconds, the account log ISO dates.
 */
import { getCommonAssetName } from '@veltra/api/assetNames'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Transfer } from '../funding/transfer'
import type { FuturesOrderEvent, LogEntry } from '../futures/createFuturesBooks'
import type { FuturesDesk } from '../futures/createFuturesDesk'
import { describePrices, type FuturesOrder } from '../futures/order'
import { remainingOf, ZERO } from '../trading/order'

const PAGE = 30

export type Query = Partial<Record<string, string>>

type HistoryEntry = { uid: string; timestamp: number; event: object }

const toMilliseconds = (time: number) => Math.round(time * 1000)

/**
 * The first match wins: a forced order is a "Liquidation" whatever its terms, and a post-only
 * limit order is "Post" and not "Limit". A type other than market and limit ends up as "Stop".
 */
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

/**
 * The kind decides under which names the two states go out: `changed` is the new order after an
 * update, but only the attempted one after a rejected edit. Other kinds show `order` alone, even
 * if `changed` is set.
 */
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

/** Newest first. The token of the next page is how many entries are left for it, which new ones don't change. */
export function toPage(entries: HistoryEntry[], { count, since, continuation_token: token }: Query) {
  // `since` itself is excluded. The sort is stable, so reversing first puts the later of two
  // entries with equal timestamps ahead.
  const matching = entries
    .filter(({ timestamp }) => timestamp > Number(since ?? 0))
    .toReversed()
    .toSorted((one, other) => other.timestamp - one.timestamp)
  // Counted from the old end of the list: of 70 entries a page of 30 leaves 40. If 5 newer ones
  // arrive, token "40" starts at 75 - 40 = 35, where the entry now stands that was at 30.
  const start = token ? matching.length - Number(token) : 0
  const end = start + Number(count ?? PAGE)
  const elements = matching.slice(start, end)
  const left = matching.length - end
  return { elements, len: elements.length, ...(left > 0 && { continuationToken: String(left) }) }
}

const toTradeRecord = ({ time, asset, info, contract, fillId, ...amounts }: LogEntry) => ({
  time,
  asset: getCommonAssetName(asset),
  change: amounts.newBalance.subtract(amounts.oldBalance),
  info,
  contract: contract?.symbol ?? null,
  realized_pnl: amounts.profit?.toNumber() ?? null,
  realized_funding: amounts.funding?.toNumber() ?? null,
  fee: amounts.fee?.toNumber() ?? null,
  execution: fillId ?? '',
})

/**
 * The sign is seen from the futures wallet: an amount of 25 counts as -25 if the method is "spot",
 * and as 25 otherwise.
 */
const toTransferRecord = ({ due, asset, method, amount }: Transfer) => ({
  time: due,
  asset: getCommonAssetName(asset),
  change: new NumberValue(amount).multiply(method === 'spot' ? -1 : 1),
  info: 'cross-exchange transfer',
  contract: null,
})

const hasMovedWallets = ({ kind, status }: Transfer) => kind === 'transfer' && status === 'Success'

/** What has changed the balances of the futures wallet, newest first; `to` is the id of the first entry. */
export function toAccountLog(
  { log }: FuturesDesk,
  transfers: readonly Transfer[],
  { count, info, to }: Query,
) {
  // The running balance of each asset, from zero. The replay has to cover all records, oldest
  // first, before the filters below apply, or ids and balances would depend on the query. A
  // transfer of 100 and then a change of -2 give 0 to 100 and 100 to 98.
  const balances = new Map<string, NumberValue>()
  return [...transfers.filter(hasMovedWallets).map(toTransferRecord), ...log.map(toTradeRecord)]
    .toSorted((one, other) => one.time - other.time)
    .map(({ time, change, ...record }, index) => {
      const before = balances.get(record.asset) ?? ZERO
      const after = before.add(change)
      balances.set(record.asset, after)
      return {
        ...record,
        id: index + 1,
        date: new Date(time * 1000).toISOString(),
        booking_uid: `b-${index + 1}`,
        old_balance: before.toNumber(),
        new_balance: after.toNumber(),
      }
    })
    .filter(entry => (!info || entry.info === info) && entry.id <= Number(to ?? Infinity))
    .toReversed()
    .slice(0, Number(count ?? PAGE))
}
