import type { NumericValue } from '@veltra/app-shared/formatting/writeDecimal'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

type Terms = Pick<TradeDetails, 'tradeType' | 'orderType' | 'postOnly' | 'ioc'> & {
  readonly price?: NumericValue | null
  readonly price2?: NumericValue | null
}

/** Whether an order with a limit finds somebody to trade with as soon as it is in the book, and so pays as a taker. */
export const tradesAtOnce = (
  { tradeType, orderType, postOnly, ioc, price, price2 }: Terms,
  { bid, ask }: Ticker = {},
) => {
  if (postOnly || ioc) return ioc
  const isBuy = tradeType === 'buy'
  // What sets a waiting order off is the price that the market then has.
  const isWaiting = isTriggerWithLimitPriceOrderType(orderType)
  const [limit, market] = isWaiting ? [price2, price] : [price, isBuy ? ask : bid]
  if (!Number(limit) || !Number(market)) return false
  return isBuy ? Number(limit) >= Number(market) : Number(limit) <= Number(market)
}
