import { toCome } from '@veltra/framework/toCome'
import type { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import type { TradeDetails } from './TradeDetails'

/** What an order that sweeps deep into the book is likely to come to. */
export interface FatFinger {
  readonly averageEntryPrice: number
  /** In the quote asset. */
  readonly expectedLoss: number
  /** In percent. */
  readonly slippage: number
}

type Summary = Pick<TradeDetails, 'tradeType' | 'orderType' | 'amount' | 'price' | 'price2' | 'postOnly'>

/** Null for an order that stays close to the best price. */
export const determineFatFinger = toCome(
  'The warning of an order that sweeps the book',
  (_summary?: Summary | null, _orderBook?: OrderBook | null): FatFinger | null => null,
)
