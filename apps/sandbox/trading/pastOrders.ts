import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { Market } from '../market/createMarket'
import type { Order } from './order'

/** The orders behind the trades that an account begins with. */
export const pastOrders = ({ fills }: Books, market: Market): Order[] =>
  fills.flatMap(fill => {
    const pair = market.findPair(fill.pair)
    if (!pair) return []
    const terms = {
      pair,
      side: fill.type,
      type: 'market' as const,
      volume: fill.volume,
      isInQuote: false,
      isReduceOnly: false,
      isPostOnly: false,
      isImmediate: false,
      feeIn: 'quote' as const,
      signal: 'last' as const,
    }
    return {
      id: fill.order_transaction_id,
      terms,
      openTime: fill.time,
      closeTime: fill.time,
      status: 'closed' as const,
      isTriggered: false,
      executed: new NumberValue(fill.volume),
      cost: new NumberValue(fill.cost),
      fee: new NumberValue(fill.fee),
      feeAsset: pair.quote.code,
    }
  })
