import { createSelector } from 'reselect'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { getFee } from './estimatedFee'
import { orderedSizeSelector } from './margin'
import { tradeSavedBaseAndQuoteSelector } from './market'

const ZERO = new NumberValue(0)

const feeInSelector = (state: RootState, currency: FeeCurrency) => {
  const { price, price2, ...form } = currentOrderFormSelector(state)
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const pair = assetPairIdSelector(state)
  return getFee(
    { ...form, ...orderedSizeSelector(state), price: price?.value, price2: price2?.value },
    currency,
    {
      taker: takerFeesSelector(state)?.[pair],
      maker: makerFeesSelector(state)?.[pair],
      ticker: tickersService.getTicker(base, quote),
    },
  )
}

const sidesOf = (state: RootState) =>
  currentOrderFormSelector(state).tradeType === 'sell'
    ? ({ spent: 'base', received: 'quote' } as const)
    : ({ spent: 'quote', received: 'base' } as const)

/**
 * Who spends all of an asset pays the fee out of what they get. What is borrowed pays none either, so who sells a coin that they
 * own too little of pays in its price.
 */
export const paysFeeOutOfResultSelector = (state: RootState) => {
  const { spent } = sidesOf(state)
  const isBorrowed = !!currentOrderFormSelector(state).leverage
  if (isBorrowed && spent === 'quote') return false
  const assetName = tradeSavedBaseAndQuoteSelector(state)[spent]
  const available = assetName ? freeSpotBalanceSelector(state, { assetName }) : null
  const { amount, total } = orderedSizeSelector(state)
  const cost = isBorrowed ? ZERO : spent === 'base' ? amount : total
  if (available === null || !cost || cost.gt(available)) return false
  return cost.add(feeInSelector(state, spent) ?? 0).gt(available)
}

/**
 * Where the user has not chosen, the fee is paid in what the order spends: sellers pay in the base asset, buyers in the quote
 * asset.
 */
export const tradeFeeCurrencySelector = (state: RootState): FeeCurrency => {
  const { spent, received } = sidesOf(state)
  const chosen = currentOrderFormSelector(state).feeCurrency ?? spent
  return chosen === spent && paysFeeOutOfResultSelector(state) ? received : chosen
}

/** A decimal in the currency of the fee; zero while it can't be told. */
export const feeEstimationSelector = createSelector(
  [state => feeInSelector(state, tradeFeeCurrencySelector(state))?.toString()],
  fee => (fee === undefined ? null : new NumberValue(fee)),
)
