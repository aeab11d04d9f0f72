import type { BookMarket } from '@veltra/market-data/orderBook/messages'
import { useOrderBookListener } from '@veltra/market-data/orderBook/useOrderBookListener'

const ignore = () => undefined

/** Has the market's order book at hand when an order is checked against it, without a render for each of its changes. */
export const useLiveBook = (market: BookMarket) => {
  useOrderBookListener({ market, listener: ignore })
}
