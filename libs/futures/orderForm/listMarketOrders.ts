import { parseSymbol } from '@veltra/market-data/parseSymbol'
import type { ListedOrder, OrderTerms } from '@veltra/order-form/sentOrders/OrderTerms'
import { transformFuturesOrdersResponse } from '../symbols/orderHistory'
import { getHistoricSize, readTrade, toFuturesOutcome, type OutcomeClient } from '../trading/outcome'
import type { NewFuturesOrder, SentOrderType } from './payload'

const PAGE = { count: 100 }

/** The history has one name for all that waits for a trigger. */
const TYPES: Partial<Record<SentOrderType, string>> = {
  post: 'limit',
  take_profit: 'stop',
  trailing_stop: 'stop',
}

const getPair = (market: string) => {
  const { baseCurrency: base, quoteCurrency: quote } = parseSymbol(market)
  return { base, quote }
}

export const getTerms = (order: NewFuturesOrder): OrderTerms => ({
  ...getPair(order.symbol),
  tradeType: order.side,
  orderType: TYPES[order.orderType] ?? order.orderType,
  size: String(order.size),
  // The history doesn't tell the distance of a trailing stop.
  price: String(order.stopPrice ?? 0),
  price2: String(order.limitPrice ?? 0),
})

/** The user's latest orders of a market, as the venue's histories have them. */
export const createMarketOrders =
  (client: OutcomeClient) =>
  async (market: string): Promise<readonly ListedOrder[]> => {
    const [orders, executions] = await Promise.all([client.getOrders(PAGE), client.getTradesHistory(PAGE)])
    const trades = executions.elements.flatMap(readTrade)
    const events = transformFuturesOrdersResponse(orders).filter(({ tradeable }) => tradeable === market)
    return events
      .filter(({ event }) => event === 'OrderPlaced')
      .map(({ uid, timestamp }) => {
        // The latest comes first. After a change that was turned down the order goes on as it was.
        const order = events.find(it => it.uid === uid && it.event !== 'OrderEditRejected')!
        return {
          terms: {
            ...getPair(market),
            tradeType: order.direction === 'Buy' ? 'buy' : 'sell',
            orderType: order.orderType.toLowerCase(),
            size: getHistoricSize(order).toString(),
            price: order.stopPrice,
            price2: order.limitPrice,
          },
          outcome: toFuturesOutcome(order, trades),
          openedAt: timestamp,
        }
      })
  }
