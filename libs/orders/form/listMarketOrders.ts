import type { ListedOrder } from '@veltra/order-form/sentOrders/OrderTerms'
import { toSpotOutcome } from './outcome'
import { listOrders, type ListClient } from './records'

/** The user's orders of a market, as the exchange's lists have them. */
export const createMarketOrders =
  (client: ListClient) =>
  async (market: string): Promise<readonly ListedOrder[]> =>
    (await listOrders(client))
      .filter(({ details }) => details.pair.replace('/', '') === market)
      .map(order => {
        const { pair, type, order_type, price, price2 } = order.details
        const [base = '', quote = ''] = pair.split('/')
        const isInQuote = order.order_flags?.includes('viqc')
        return {
          terms: {
            base,
            quote,
            tradeType: type,
            orderType: order_type,
            size: order.volume,
            isInQuote,
            price,
            price2,
          },
          outcome: toSpotOutcome(order),
          openedAt: Number(order.open_time) * 1000,
        }
      })
