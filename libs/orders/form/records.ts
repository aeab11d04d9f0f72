import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { getOpenOrders, getOrderHistory, readOrder } from '@veltra/api/operations/orders'

export interface ListClient {
  getOpen: typeof getOpenOrders
  getHistory: typeof getOrderHistory
}

type Orders = readonly InternalApiOrder[]

/** Those that ended last come first: another list may still show one of them as open. */
const askForLists = ({ getOpen, getHistory }: ListClient, signal?: AbortSignal): Promise<Orders>[] => {
  const options = { signal }
  return [
    getHistory({ query: { open: false, close: true }, options }).then(({ data }) => data.result.closed),
    getOpen({ options }).then(({ data }) => data.result),
  ]
}

/** The user's open orders, and those that ended last. */
export const listOrders = async (client: ListClient): Promise<Orders> =>
  (await Promise.all(askForLists(client))).flat()

/** Gives an order as the exchange has it by now, and nothing while it doesn't show it yet. */
export type ReadRecord = (orderId: string, signal: AbortSignal) => Promise<InternalApiOrder | undefined>

/** For orders that the exchange has shown before. */
export const createRecordReader =
  (read: typeof readOrder): ReadRecord =>
  async (orderId, signal) =>
    (await read({ path: { orderId }, options: { signal } })).data.result

/**
 * For orders that are new: until their records come, the exchange refuses to tell of them by their ids. Where one list fails, or
 * doesn't come in time, the other one may still have the order.
 */
export const createNewRecordReader =
  (client: ListClient): ReadRecord =>
  async (orderId, signal) => {
    const lists = await Promise.allSettled(askForLists(client, signal))
    const order = lists
      .flatMap(list => (list.status === 'fulfilled' ? list.value : []))
      .find(({ transaction_id }) => String(transaction_id) === orderId)
    const failed = lists.find(list => list.status === 'rejected')
    if (!order && failed) throw failed.reason
    return order
  }

export const readNewRecord = createNewRecordReader({ getOpen: getOpenOrders, getHistory: getOrderHistory })
export const readKnownRecord = createRecordReader(readOrder)
