import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { getOpenOrders, getOrderHistory, readOrder } from '@veltra/api/operations/orders'

export interface ListClient {
  getOpen: typeof getOpenOrders
  getHistory: typeof getOrderHistory
}

/** The user's open orders, and those that ended last. */
export const listOrders = async (
  { getOpen, getHistory }: ListClient,
  signal?: AbortSignal,
): Promise<readonly InternalApiOrder[]> => {
  const options = { signal }
  const [open, history] = await Promise.all([
    getOpen({ options }),
    getHistory({ query: { open: false, close: true }, options }),
  ])
  return [...history.data.result.closed, ...open.data.result]
}

/** Gives an order as the exchange has it by now, and nothing while it doesn't show it yet. */
export type ReadRecord = (orderId: string, signal: AbortSignal) => Promise<InternalApiOrder | undefined>

/** For orders that the exchange has shown before. */
export const createRecordReader =
  (read: typeof readOrder): ReadRecord =>
  async (orderId, signal) =>
    (await read({ path: { orderId }, options: { signal } })).data.result

/** For orders that are new: until their records come, the exchange refuses to tell of them by their ids. */
export const createNewRecordReader =
  (client: ListClient): ReadRecord =>
  async (orderId, signal) =>
    (await listOrders(client, signal)).find(order => String(order.transaction_id) === orderId)

export const readNewRecord = createNewRecordReader({ getOpen: getOpenOrders, getHistory: getOrderHistory })
export const readKnownRecord = createRecordReader(readOrder)
