import type { getOpenOrders, getOrderHistory } from '@veltra/api/operations/orders'
import type { MarketOrder } from '@veltra/order-form/sentOrders/search.effects'
import { toSpotOutcome } from './outcome'

export interface ListClient {
  getOpen: typeof getOpenOrders
  getHistory: typeof getOrderHistory
}

/** The user's orders of a market, as the exchange's lists have them. */
export const createMarketOrders =
  ({ getOpen, getHistory }: ListClient) =>
  async (market: string): Promise<readonly MarketOrder[]> => {
    const [open, history] = await Promise.all([
      getOpen(),
      getHistory({ query: { open: false, close: true } }),
    ])
    return [...open.data.result, ...history.data.result.closed]
      .filter(({ details }) => details.pair.replace('/', '') === market)
      .map(order => ({
        side: order.details.type,
        size: order.volume,
        outcome: toSpotOutcome(order),
        description: order.details.description,
      }))
  }
