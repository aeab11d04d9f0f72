import type { PairFee } from '@veltra/api/apiSlice/actions/tradeVolume'
import type { OrderType } from '@veltra/api/enumerations'
import { isMarketOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'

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
