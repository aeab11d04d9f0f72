import type { PairFee } from '@veltra/api/apiSlice/actions/tradeVolume'
import type { OrderType } from '@veltra/api/enumerations'
import { isMarketOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'
import { tradesAtOnce } from './tradesAtOnce'

const ZERO = new NumberValue(0)
const DECIMALS = 8

/**
 * What an order is likely to cost beside its price, in the currency of the fee. What trades at any price pays the fee of
 * takers, what waits in the book that of makers. Nothing is charged for an empty order; null while the fees are unknown.
 */
export const estimatedFee = (
  amount: NumberValue | null | undefined,
  total: NumberValue | null | undefined,
  orderType: OrderType | undefined,
  feeCurrency: FeeCurrency,
  takerFee?: PairFee,
  makerFee?: PairFee,
): NumberValue | null => {
  if (!amount || !total || !orderType) return ZERO
  const rate = isMarketOrderType(orderType) ? takerFee?.fee : (makerFee?.fee ?? takerFee?.fee)
  if (rate === undefined) return null
  const charged = feeCurrency === 'base' ? amount : total
  return charged.multiply(rate).divide(100).withDecimals(DECIMALS, true)
}

type Order = Parameters<typeof tradesAtOnce>[0] & {
  readonly amount?: NumberValue | null
  readonly total?: NumberValue | null
}

/** What a market asks of an order: the fees of takers and makers, and its prices of now. */
export interface Market {
  readonly taker?: PairFee
  readonly maker?: PairFee
  /** None for an order that waits in the book already. */
  readonly ticker?: Ticker
}

/** The same for an order as it stands: what trades at once costs as much as an order at market. */
export const getFee = (
  { amount, total, ...terms }: Order,
  currency: FeeCurrency,
  { taker, maker, ticker }: Market,
) => {
  // Who settles a position trades with nobody, whatever price the form still has.
  if (terms.orderType === 'settle-position') return ZERO
  const payingType = tradesAtOnce(terms, ticker) ? 'market' : terms.orderType
  return estimatedFee(amount, total, payingType, currency, taker, maker)
}
