import { createSelector } from 'reselect'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import type { OrderType } from '@veltra/api/enumerations'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { AvailableSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { estimatedFee } from './estimatedFee'
import { orderedSizeSelector } from './margin'
import { tradeSavedBaseAndQuoteSelector } from './market'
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

const feeInSelector = (state: RootState, currency: FeeCurrency) => {
  const { amount, total } = orderedSizeSelector(state)
  const type = payingTypeSelector(state)
  if (type === 'settle-position') return ZERO
  const pair = assetPairIdSelector(state)
  return estimatedFee(
    amount,
    total,
    type,
    currency,
    takerFeesSelector(state)?.[pair],
    makerFeesSelector(state)?.[pair],
  )
}

/** Whether the order leaves too little of what it spends to pay the fee of it. */
const takesAllSelector = (state: RootState, spent: FeeCurrency) => {
  const assetName = tradeSavedBaseAndQuoteSelector(state)[spent]
  const available = assetName ? AvailableSpotBalanceSelector(state, { assetName }) : null
  const { amount, total } = orderedSizeSelector(state)
  const cost = spent === 'base' ? amount : total
  if (available === null || !cost || cost.gt(available)) return false
  return cost.add(feeInSelector(state, spent) ?? 0).gt(available)
}

const sidesOf = (state: RootState) =>
  currentOrderFormSelector(state).tradeType === 'sell'
    ? ({ spent: 'base', received: 'quote' } as const)
    : ({ spent: 'quote', received: 'base' } as const)

/** Who spends all of an asset pays the fee out of what they get. */
export const paysFeeOutOfResultSelector = (state: RootState) =>
  !currentOrderFormSelector(state).leverage && takesAllSelector(state, sidesOf(state).spent)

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
