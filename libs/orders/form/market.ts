import { createSelector } from 'reselect'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import type { OrderType } from '@veltra/api/enumerations'
import type { RootState } from '@veltra/framework/state'
import { BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import { assetPairHasIndexSelector, GetAssetPairFromAssetPairId } from '@veltra/market-data/pairs/pairFacts'
import { tickersService } from '@veltra/market-data/tickers/service'
import { estimatedFee } from './estimatedFee'
import { tradesAtOnce } from './tradesAtOnce'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'
import {
  amountSelector,
  assetPairIdSelector,
  currentOrderFormSelector,
  totalSelector,
} from '@veltra/order-form/draft/selectors'

// What the market of the current form says about it.

export const tradeAssetPairSelector = (state: RootState) =>
  GetAssetPairFromAssetPairId(state, { assetPairId: assetPairIdSelector(state) })

/** The exchange codes of the pair; either may be missing while the markets load. */
export const tradeSavedBaseAndQuoteSelector = createSelector(
  [BaseAndQuoteParser, assetPairIdSelector],
  (parse, assetPairId) => parse(assetPairId),
)

/** Without an index price, only the last trade can trigger an order. */
export const tradeHasIndexSelector = (state: RootState) => {
  const { base, quote } = tradeSavedBaseAndQuoteSelector(state)
  return !!base && !!quote && assetPairHasIndexSelector(state, { base, quote })
}

/** Where the user has not chosen, sellers pay in the base asset and buyers in the quote asset. */
export const tradeFeeCurrencySelector = (state: RootState): FeeCurrency => {
  const { feeCurrency, tradeType } = currentOrderFormSelector(state)
  return feeCurrency ?? (tradeType === 'sell' ? 'base' : 'quote')
}

/** The type by which the order pays: what trades at once costs as much as an order at market. */
const payingTypeSelector = (state: RootState): OrderType => {
  const { price, price2, orderType, ...form } = currentOrderFormSelector(state)
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const terms = { ...form, orderType, price: price?.value, price2: price2?.value }
  return tradesAtOnce(terms, tickersService.getTicker(base, quote)) ? 'market' : orderType
}

/** A decimal in the currency of the fee; zero while it can't be told. */
export const feeEstimationSelector = createSelector(
  [
    amountSelector,
    totalSelector,
    payingTypeSelector,
    tradeFeeCurrencySelector,
    state => takerFeesSelector(state)?.[assetPairIdSelector(state)],
    state => makerFeesSelector(state)?.[assetPairIdSelector(state)],
  ],
  estimatedFee,
)

/** A market order for a sum of money buys as much as the sum is worth, whatever the price has become meanwhile. */
export const isVolumeInQuoteSelector = (state: RootState) => {
  const { orderType, tradeType, activeInput, leverage, total } = currentOrderFormSelector(state)
  return (
    orderType === 'market' && tradeType === 'buy' && activeInput === 'total' && !leverage && total !== null
  )
}
