/*
 * Reads single messages of the order and fill feeds into store actions. Entries that lack an id or
 * instrument are left out by readList, those of instruments unknown to the store by the filter,
 * and the rest become records keyed by their id. A snapshot always yields a replacing action, even
 * with no entries, while a later message with nothing usable yields no action.
 */
import { readList } from '@veltra/api/readLists'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { endedOrders } from '@veltra/order-form/endedOrders'
import type { FeedMessage } from '@veltra/web-socket/openConnection'
import { removeOrders, setOpenOrders, setTrades } from '../slice/actions'
import type { FuturesFillMessage, FuturesOrderMessage } from '../symbols/records'
import { transformFillFromFutures, transformOpenOrderFromFutures } from '../symbols/transforms'

interface OpenOrdersMessage extends FeedMessage {
  /**
   * Its presence marks a full list; null stands for an empty one.
   */
  orders?: FuturesOrderMessage[] | null
  order?: FuturesOrderMessage
  order_id?: string
  is_cancel?: boolean
}

/**
 * The instruments have to be in the store before the message comes, or its entries are dropped.
 */
const createFilter =
  (state: RootState) =>
  ({ instrument }: { instrument: string }) =>
    futureInstrumentSelector(state, { symbol: instrument }) !== undefined

const splitOrders = ({ orders, order, order_id, is_cancel }: OpenOrdersMessage) => {
  // Compares with undefined, because null must not be read as a message about a single order.
  if (orders !== undefined) return { changed: orders, removed: [] }
  if (order) return is_cancel ? { changed: [], removed: [order.order_id] } : { changed: [order], removed: [] }
  // Without the order itself, the mere presence of the flag means removal: an order_id with
  // is_cancel false is removed as well.
  const isRemoval = is_cancel !== undefined && order_id !== undefined
  return { changed: [], removed: isRemoval ? [order_id] : [] }
}

/** A snapshot takes the place of all orders; after it the feed tells what has changed, one message an order. */
export const readOpenOrders = (message: FeedMessage, state: RootState): Action[] => {
  const replace = message.feed === 'open_orders_snapshot'
  const { changed, removed } = splitOrders(message as OpenOrdersMessage)
  const orders = readList(changed, ['order_id', 'instrument'], 'open_orders')
    .filter(createFilter(state))
    .filter(({ order_id }) => !endedOrders.has(order_id))
    .map(order => [order.order_id, transformOpenOrderFromFutures(order)] as const)
  // Removals skip the instrument filter, as taking out an order needs only its id.
  return [
    ...(replace || orders.length > 0 ? [setOpenOrders(Object.fromEntries(orders), { replace })] : []),
    ...(removed.length > 0 ? [removeOrders(removed)] : []),
  ]
}

export const readFills = (message: FeedMessage, state: RootState): Action[] => {
  const replace = message.feed === 'fills_snapshot'
  // A snapshot may come without fills; it then empties the trades.
  const sent = message.fills as FuturesFillMessage[] | null | undefined
  const fills = readList(sent, ['fill_id', 'instrument'], 'fills')
    .filter(createFilter(state))
    .map(fill => [fill.fill_id, transformFillFromFutures(fill)] as const)
  return replace || fills.length > 0 ? [setTrades(Object.fromEntries(fills), { replace })] : []
}
