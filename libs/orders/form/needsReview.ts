import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import type { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { checkSweep } from '@veltra/order-form/fatFinger'
import { isCloseSetOff, isSetOff } from './isSetOff'

/** Whether also who skips reviews has to see the order first: it would not wait for its price, or sweep the book. */
export const needsReview = (
  order: (TradeDetails & { instrument?: undefined }) | FuturesOrderSummary,
  book?: OrderBook,
) =>
  isSetOff(order, tickersService.getTicker(order.base, order.quote, order.instrument)) ||
  isCloseSetOff(order) ||
  // Without the book, the review waits for it.
  checkSweep(order, book) !== null
