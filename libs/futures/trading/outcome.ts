import { delay, withTimeout } from 'es-toolkit/promise'
import { NumberValue } from '@veltra/framework/NumberValue'
import { parseSymbol } from '@veltra/market-data/parseSymbol'
import {
  hasTraded,
  LONGEST_PAUSE_IN_MS,
  OUTCOME_PATIENCE_IN_MS,
  type OrderOutcome,
} from '@veltra/order-form/outcome'
import type { FuturesApiService } from '../api/FuturesApiService'
import type { NewFuturesOrder } from '../orderForm/payload'
import {
  transformFuturesOrdersResponse,
  type FuturesHistoryOrder,
  type HistoryElement,
} from '../symbols/orderHistory'
import type { FuturesTrade } from '../symbols/records'
import { transformFutureHistoricTrade } from '../symbols/transforms'

export type OutcomeClient = Pick<FuturesApiService, 'getOrders' | 'getTradesHistory'>

const PAGE = { count: 100 }
const FIRST_PAUSE_IN_MS = 300

type OrderEvent = Pick<FuturesHistoryOrder, 'uid' | 'event' | 'quantity' | 'filled' | 'tradeable'>

/** As the venue has taken it: what is left of an order, and what was filled. */
export const getHistoricSize = ({ quantity, filled }: Pick<OrderEvent, 'quantity' | 'filled'>) =>
  new NumberValue(quantity).add(filled)

const sum = (amounts: readonly string[]) =>
  amounts.reduce((total, amount) => total.add(amount || 0), new NumberValue(0))

/** What has become of a futures order, by its latest event and the user's trades. */
export const toFuturesOutcome = (order: OrderEvent, trades: readonly FuturesTrade[]): OrderOutcome => {
  const { uid: orderId, event, filled, tradeable } = order
  const own = trades.filter(trade => trade.order_transaction_id === orderId)
  const amount = sum(own.map(({ volume }) => volume))
  // The trades come later than the event that tells of them.
  if (amount.lt(filled)) return { orderId, rest: 'unknown' }
  const size = getHistoricSize(order)
  const restOfPart = event === 'OrderCancelled' ? 'canceled' : 'waits'
  return {
    orderId,
    size: size.toString(),
    traded: {
      amount: amount.toString(),
      cost: sum(own.map(({ cost }) => cost)).toString(),
      fee: sum(own.map(({ fee }) => fee)).toString(),
      feeCurrency: own[0]?.fee_currency || parseSymbol(tradeable).quoteCurrency,
    },
    rest: amount.gte(size) ? 'none' : restOfPart,
  }
}

/** Reads a history from its latest entry on, for as long as the reader wants more. */
const readPages = async <Element>(
  load: (token?: string) => Promise<{ elements: readonly Element[]; continuationToken?: string }>,
  wantsMore: (all: readonly Element[]) => boolean,
) => {
  const all: Element[] = []
  let token: string | undefined
  do {
    const page = await load(token)
    all.push(...page.elements)
    token = page.continuationToken
  } while (token && wantsMore(all))
  return all
}

type TradeElement = Awaited<ReturnType<OutcomeClient['getTradesHistory']>>['elements'][number]

export const readTrade = ({ event }: TradeElement): FuturesTrade[] => {
  const execution = event?.execution?.execution
  return execution ? [transformFutureHistoricTrade(execution, parseSymbol(execution.order.tradeable))] : []
}

/** What is known of an order: what has become of it, and the terms that it had last. */
export interface KnownFuturesOrder {
  readonly outcome: OrderOutcome
  readonly terms?: FuturesHistoryOrder
}

const isEventOf =
  (orderId: string) =>
  ({ uid, event }: FuturesHistoryOrder) =>
    uid === orderId && event !== 'OrderEditRejected'

/** An order that was just placed or changed is on the first page, or not yet in the history. */
type Reach = 'latest' | 'all'

const loadOrder = async (
  orderId: string,
  client: OutcomeClient,
  reach: Reach,
  isOver: () => boolean,
): Promise<KnownFuturesOrder> => {
  const findEvents = (elements: readonly HistoryElement[]) =>
    transformFuturesOrdersResponse({ elements }).filter(isEventOf(orderId))
  const events = await readPages(
    token => client.getOrders({ ...PAGE, continuation_token: token }),
    all => reach === 'all' && !isOver() && findEvents(all).length === 0,
  )
  const found = findEvents(events)
  const [order] = found
  if (!order) return { outcome: { orderId, rest: 'unknown' } }

  // Nothing trades before it is placed; both times are the venue's.
  const placed = found.find(({ event }) => event === 'OrderPlaced')
  const since = placed && placed.timestamp - 1
  const trades = await readPages(
    async token => {
      const page = await client.getTradesHistory({ ...PAGE, since, continuation_token: token })
      return { ...page, elements: page.elements.flatMap(readTrade) }
    },
    all =>
      !isOver() &&
      (all.at(-1)?.order_transaction_id === orderId || toFuturesOutcome(order, all).rest === 'unknown'),
  )
  return { outcome: toFuturesOutcome(order, trades), terms: order }
}

interface Question {
  orderId: string
  reach?: Reach
  /** Whether the history has come so far as to tell it. */
  isDecided?: (order: KnownFuturesOrder) => boolean
  patienceInMs?: number
}

/**
 * Asks the venue what has become of an order, until it is decided. Once patience ends it is what was known by then: the
 * venue's history may lag behind its answers.
 */
export const readFuturesOrder = async (
  { orderId, reach = 'all', isDecided = () => true, patienceInMs = OUTCOME_PATIENCE_IN_MS }: Question,
  client: OutcomeClient,
): Promise<KnownFuturesOrder> => {
  let order: KnownFuturesOrder = { outcome: { orderId, rest: 'unknown' } }
  let isOver = false
  const look = async () => {
    for (let pause = FIRST_PAUSE_IN_MS; !isOver; pause *= 2) {
      order = await loadOrder(orderId, client, reach, () => isOver)
      if (order.outcome.rest !== 'unknown' && isDecided(order)) return
      await delay(Math.min(pause, LONGEST_PAUSE_IN_MS))
    }
  }
  // What was known before still holds.
  await withTimeout(look, patienceInMs).catch(() => undefined)
  isOver = true
  return order
}

/** What has become of an order, and nothing as long as the history hasn't come that far. */
export const readFuturesOutcome = async (
  question: Question,
  client: OutcomeClient,
): Promise<OrderOutcome> => {
  const order = await readFuturesOrder(question, client)
  const isDecided = question.isDecided?.(order) ?? true
  return isDecided ? order.outcome : { orderId: question.orderId, rest: 'unknown' }
}

/** For an order that can't wait, or that somebody has ended. */
export const isEnded = ({ outcome }: KnownFuturesOrder) => outcome.rest !== 'waits'

const AT_ONCE: readonly string[] = ['market', 'ioc']

/** What has become of a new order, which may have met others on its way into the book. */
export const readNewOutcome = (
  orderId: string,
  client: OutcomeClient,
  { orderType }: Pick<NewFuturesOrder, 'orderType'>,
  { hasMetOthers = false, patienceInMs }: { hasMetOthers?: boolean; patienceInMs?: number } = {},
) => {
  const isDecided = (known: KnownFuturesOrder) =>
    AT_ONCE.includes(orderType) ? isEnded(known) : !hasMetOthers || hasTraded(known.outcome)
  return readFuturesOutcome({ orderId, reach: 'latest', isDecided, patienceInMs }, client)
}
