import { createSelector } from 'reselect'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import type { OrderType } from '@veltra/api/enumerations'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { estimatedFee } from './estimatedFee'
import { orderedSizeSelector } from './margin'
import { tradeFeeCurrencySelector, tradeSavedBaseAndQuoteSelector } from './market'
import { tradesAtOnce } from './tradesAtOnce'

/** The type by which the order pays: what trades at once costs as much as an order at market. */
const payingTypeSelector = (state: RootState): OrderType => {
  const { price, price2, orderType, ...form } = currentOrderFormSelector(state)
  // Who settles a position trades with nobody, whatever price the form still has.
  if (orderType === 'settle-position') return orderType
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const terms = { ...form, orderType, price: price?.value, price2: price2?.value }
  return tradesAtOnce(terms, tickersService.getTicker(base, quote)) ? 'market' : orderType
}

const ZERO = new NumberValue(0)

/** A decimal in the currency of the fee; zero while it can't be told. */
export const feeEstimationSelector = createSelector(
  [
    orderedSizeSelector,
    payingTypeSelector,
    tradeFeeCurrencySelector,
    state => takerFeesSelector(state)?.[assetPairIdSelector(state)],
    state => makerFeesSelector(state)?.[assetPairIdSelector(state)],
  ],
  ({ amount, total }, type, currency, taker, maker) =>
    type === 'settle-position' ? ZERO : estimatedFee(amount, total, type, currency, taker, maker),
)
