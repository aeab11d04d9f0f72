import type { OrderSide, OrderType } from '@veltra/api/enumerations'
import { isStopLossOrderType, isTakeProfitOrderType } from '@veltra/app-shared/utils/orders'
import { HIGH_SLIPPAGE_THRESHOLD } from '@veltra/market-data/constants'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

interface WaitingOrder {
  readonly tradeType: OrderSide
  readonly orderType: OrderType
  /** Which price of the market sets it off. */
  readonly trigger?: string | null
  readonly price: number
}

/** Who wants to trade at once may set a limit beyond the market, but not that far: "90.000" may have become 90. */
const isFarBeyond = (isBuy: boolean, limit: number, now: number) =>
  (isBuy ? limit / now : now / limit) > 1 + HIGH_SLIPPAGE_THRESHOLD / 100

/** Whether the market has reached the price that the order is to wait for, so that it waits for nothing. */
export const isSetOff = ({ tradeType, orderType, trigger, price }: WaitingOrder, ticker: Ticker = {}) => {
  const isStop = isStopLossOrderType(orderType)
  const signals: Readonly<Record<string, number | undefined>> = {
    index: ticker.indexPrice,
    spot: ticker.indexPrice,
    mark: ticker.markPrice,
    last: ticker.lastPrice,
  }
  const now = (trigger && signals[trigger]) || ticker.price
  if (!now || !price) return false
  if (orderType === 'limit') return isFarBeyond(tradeType === 'buy', price, now)
  if (!isStop && !isTakeProfitOrderType(orderType)) return false
  const waitsForFall = isStop === (tradeType === 'sell')
  return waitsForFall ? now <= price : now >= price
}

type ClosedOrder = Pick<TradeDetails, 'tradeType' | 'price' | 'closingCondition'>

/** The same for the order that is to close this one, at the price at which this one trades. */
export const isCloseSetOff = ({ tradeType, price, closingCondition: close }: ClosedOrder) =>
  !!close.orderType &&
  isSetOff(
    { tradeType: tradeType === 'buy' ? 'sell' : 'buy', orderType: close.orderType, price: close.price ?? 0 },
    { price },
  )
