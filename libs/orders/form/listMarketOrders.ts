import type { MarketOrder } from '@veltra/order-form/sentOrders/search.effects'
import { toSpotOutcome } from './outcome'
import { listOrders, type ListClient } from './records'

/** The user's orders of a market, as the exchange's lists have them. */
export const createMarketOrders =
  (client: ListClient) =>
  async (market: string): Promise<readonly MarketOrder[]> =>
    (await listOrders(client))
      .filter(({ details }) => details.pair.replace('/', '') === market)
      .map(order => ({
        side: order.details.type,
        size: order.volume,
        outcome: toSpotOutcome(order),
        description: order.details.description,
      }))
