import type { MarketOrder } from '@veltra/order-form/sentOrders/search.effects'
import { transformFuturesOrdersResponse, type FuturesOrderEventType } from '../symbols/orderHistory'
import { getHistoricSize, readTrade, toFuturesOutcome, type OutcomeClient } from '../trading/outcome'

const PAGE = { count: 100 }

/** What the venue has turned down was never an order, or goes on as it was. */
const REFUSALS: readonly FuturesOrderEventType[] = ['OrderRejected', 'OrderEditRejected']

/** The user's latest orders of a market, as the venue's histories have them. */
export const createMarketOrders =
  (client: OutcomeClient) =>
  async (market: string): Promise<readonly MarketOrder[]> => {
    const [orders, executions] = await Promise.all([client.getOrders(PAGE), client.getTradesHistory(PAGE)])
    const trades = executions.elements.flatMap(readTrade)
    const events = transformFuturesOrdersResponse(orders).filter(
      ({ tradeable, event }) => tradeable === market && !REFUSALS.includes(event),
    )
    // The latest event of each order comes first in the history, and is the one that counts.
    return [...new Map(events.toReversed().map(order => [order.uid, order])).values()].map(order => ({
      side: order.direction === 'Buy' ? 'buy' : 'sell',
      size: getHistoricSize(order).toString(),
      outcome: toFuturesOutcome(order, trades),
      description: '',
    }))
  }
