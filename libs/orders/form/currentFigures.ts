import { isMarketOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { calculateAmount, calculateTotalWithOffset, SHOWN_DECIMALS } from '@veltra/order-form/amounts'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { applyOutcome, type OrderOutcome } from '@veltra/order-form/outcome'
import { getFee, type Market } from './estimatedFee'
import { isSetOff } from './isSetOff'

/** Trade at whatever price the market gives, now or later. */
const FOLLOWING_TYPES: readonly TradeDetails['orderType'][] = ['market', 'trailing-stop']

/** The order at the price of now, if it trades at that. What the user has asked for stays: an amount, or a sum of money. */
const estimate = (order: TradeDetails, ticker: Ticker = {}): TradeDetails => {
  const { orderType, tradeType, amount, total, isTotalFixed } = order
  const followsMarket = FOLLOWING_TYPES.includes(orderType)
  const isGoingOut = followsMarket || (isMarketOrderType(orderType) && isSetOff(order, ticker))
  const now = isGoingOut && ticker[tradeType === 'buy' ? 'ask' : 'bid']
  if (!now) return order
  if (isTotalFixed) {
    return { ...order, price: now, amount: calculateAmount(total, now, SHOWN_DECIMALS)?.toNumber() ?? amount }
  }
  const { total: worth } = calculateTotalWithOffset(
    orderType,
    tradeType,
    amount,
    now,
    order.trailingStopDeviationUnit,
    order.trailingStopMaxDeviation,
    SHOWN_DECIMALS,
  )
  // What an order waits for stays what it was.
  return { ...order, price: followsMarket ? now : order.price, total: worth?.toNumber() ?? total }
}

/** An order in the book has paid for what it has traded, and pays as a maker for the rest, wherever the market was. */
const estimateFee = (order: TradeDetails, market: Market, outcome?: OrderOutcome) => {
  const [amount, total] = [new NumberValue(order.amount), new NumberValue(order.total)]
  const currency = order.feeCurrency === order.base ? 'base' : 'quote'
  if (outcome?.rest !== 'waits') return getFee({ ...order, amount, total }, currency, market)
  const { traded } = outcome
  const rest = amount.subtract(traded.amount)
  const left = { amount: rest, total: total.multiply(rest).divide(amount) }
  return getFee({ ...order, ...left }, currency, { ...market, ticker: undefined })?.add(traded.fee)
}

/** A reviewed order with what it comes to by now: in the market, or by what the exchange has made of it. */
export const withCurrentFigures = (
  reviewed: TradeDetails,
  market: Market,
  outcome?: OrderOutcome,
): TradeDetails => {
  const expected = estimate(reviewed, market.ticker)
  const order = outcome ? applyOutcome(expected, outcome) : expected
  return order.isTraded
    ? order
    : { ...order, feeEstimation: estimateFee(order, market, outcome)?.toNumber() ?? null }
}
