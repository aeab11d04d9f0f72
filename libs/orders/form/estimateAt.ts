import {
  calculateAmount,
  calculateTotalWithOffset,
  scaleFigure,
  SHOWN_DECIMALS,
} from '@veltra/order-form/amounts'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

const FOLLOWING_TYPES: readonly TradeDetails['orderType'][] = ['market', 'trailing-stop']

/** Trades at whatever price the market gives, now or later. */
export const followsMarket = ({ orderType }: TradeDetails) => FOLLOWING_TYPES.includes(orderType)

/** What a reviewed order comes to at another price. What the user has asked for stays: an amount, or a sum of money. */
export const estimateAt = (summary: TradeDetails, price: number): TradeDetails => {
  const { amount, total, isTotalFixed, feeEstimation, feeCurrency, quote } = summary
  const isFeeInQuote = feeCurrency === quote
  if (isTotalFixed) {
    const bought = calculateAmount(total, price, SHOWN_DECIMALS)?.toNumber() ?? amount
    const fee = isFeeInQuote ? feeEstimation : scaleFigure(feeEstimation, bought, amount)
    return { ...summary, price, amount: bought, feeEstimation: fee }
  }
  const worth = calculateTotalWithOffset(
    summary.orderType,
    summary.tradeType,
    amount,
    price,
    summary.trailingStopDeviationUnit,
    summary.trailingStopMaxDeviation,
    SHOWN_DECIMALS,
  ).total?.toNumber()
  const cost = worth ?? total
  const fee = isFeeInQuote ? scaleFigure(feeEstimation, cost, total) : feeEstimation
  return { ...summary, price, total: cost, feeEstimation: fee }
}
