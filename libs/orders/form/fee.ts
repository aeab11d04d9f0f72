import { createSelector } from 'reselect'
import { makerFeesSelector, takerFeesSelector } from '@veltra/api/apiSlice/selectors'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { assetPairIdSelector, currentOrderFormSelector } from '@veltra/order-form/draft/selectors'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { estimatedFee } from './estimatedFee'
import { orderedSizeSelector } from './margin'
import { tradeSavedBaseAndQuoteSelector } from './market'
import { tradesAtOnce } from './tradesAtOnce'

type Terms = Parameters<typeof tradesAtOnce>[0] & { readonly pair: string; readonly size: Size }

interface Size {
  readonly amount?: NumberValue | null
  readonly total?: NumberValue | null
}

const ZERO = new NumberValue(0)

/** What trades at once costs as much as an order at market. */
const estimateFee = (
  state: RootState,
  currency: FeeCurrency,
  { pair, size, ...terms }: Terms,
  now?: Ticker,
) =>
  // Who settles a position trades with nobody, whatever price the form still has.
  terms.orderType === 'settle-position'
    ? ZERO
    : estimatedFee(
        size.amount,
        size.total,
        tradesAtOnce(terms, now) ? 'market' : terms.orderType,
        currency,
        takerFeesSelector(state)?.[pair],
        makerFeesSelector(state)?.[pair],
      )

const feeInSelector = (state: RootState, currency: FeeCurrency) => {
  const { price, price2, ...form } = currentOrderFormSelector(state)
  const { base = '', quote = '' } = tradeSavedBaseAndQuoteSelector(state)
  const terms = { ...form, price: price?.value, price2: price2?.value, pair: assetPairIdSelector(state) }
  const ticker = tickersService.getTicker(base, quote)
  return estimateFee(state, currency, { ...terms, size: orderedSizeSelector(state) }, ticker)
}

/** The same for an order that is under review, which stays as it is while the market moves. */
export const feeOfReviewedSelector = (state: RootState, { pair, summary }: ReviewedOrder) => {
  const { base, quote, feeCurrency } = summary
  const size = { amount: new NumberValue(summary.amount), total: new NumberValue(summary.total) }
  const currency = feeCurrency === base ? 'base' : 'quote'
  const ticker = tickersService.getTicker(base, quote)
  return estimateFee(state, currency, { ...summary, pair, size }, ticker)?.toNumber() ?? null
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
