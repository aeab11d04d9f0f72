import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import { calculatePercentage } from '@veltra/order-form/amounts'
import {
  amountSelector,
  leverageSelector,
  totalSelector,
  tradeTypeSelector,
} from '@veltra/order-form/draft/selectors'
import { freeMarginOrderFormSelector, positionAffectingMarginOrderSelector } from '@veltra/orders/form/margin'
import { tradeSavedBaseAndQuoteSelector } from '@veltra/orders/form/market'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'

/** Fees and a moving price need a part of the free margin. */
const USABLE_MARGIN = '0.98'
const ZERO = new NumberValue(0)

/** Buys are sized by what they cost, all else by the base asset. */
export const isSizedByTotalSelector = (state: RootState) =>
  tradeTypeSelector(state) === 'buy' && !positionAffectingMarginOrderSelector(state)

const spotMaximumSelector = (state: RootState) => {
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const inBase = AvailableSpotBalanceSelector(state, { assetName: base })
  const inQuote = AvailableSpotBalanceSelector(state, { assetName: quote })
  // While one of them is missing, the balances are not all there.
  if (inBase === null || inQuote === null) return ZERO
  return new NumberValue(tradeTypeSelector(state) === 'buy' ? inQuote : inBase)
}

const marginMaximumSelector = (state: RootState, leverage: number) => {
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const price = tradeTypeSelector(state) === 'buy' ? 1 : tickersService.getTicker(base, quote)?.price || 1
  return new NumberValue(Math.max(0, freeMarginOrderFormSelector(state) ?? 0))
    .multiply(leverage)
    .multiply(USABLE_MARGIN)
    .divide(price)
}

/** What 100 % of the slider stands for, in the asset by which the order is sized. */
export const orderMaximumSelector = (state: RootState): NumberValue => {
  const position = positionAffectingMarginOrderSelector(state)
  if (position) return new NumberValue(position.volume).subtract(position.volume_closed || 0)
  const leverage = leverageSelector(state)
  return leverage ? marginMaximumSelector(state, leverage) : spotMaximumSelector(state)
}

const ABOVE_MAXIMUM = 101
/** In per cent: what the market's smallest steps cut off doesn't count. */
const TOLERANCE = 0.05

/** How much of the maximum the form has now, in whole per cent. */
export const orderPercentageSelector = (state: RootState) => {
  const value = isSizedByTotalSelector(state) ? totalSelector(state) : amountSelector(state)
  const percentage = calculatePercentage(orderMaximumSelector(state), value ?? 0)
  return Math.min(ABOVE_MAXIMUM, Math.floor(percentage + TOLERANCE))
}
