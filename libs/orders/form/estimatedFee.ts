import type { PairFee } from '@veltra/api/apiSlice/actions/tradeVolume'
import type { OrderType } from '@veltra/api/enumerations'
import { isMarketOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FeeCurrency } from '@veltra/order-form/draft/OrderForm'

const ZERO = new NumberValue(0)
const DECIMALS = 8

/**
 * What an order is likely to cost beside its price, in the currency of the fee. What trades at any price pays the fee of
 * takers, what waits in the book that of makers. Without what it takes to tell, it is zero.
 */
export const estimatedFee = (
  amount: NumberValue | null | undefined,
  total: NumberValue | null | undefined,
  orderType: OrderType | undefined,
  feeCurrency: FeeCurrency,
  takerFee?: PairFee,
  makerFee?: PairFee,
): NumberValue => {
  if (!amount || !total || !orderType) return ZERO
  const rate = isMarketOrderType(orderType) ? takerFee?.fee : (makerFee?.fee ?? takerFee?.fee)
  const charged = feeCurrency === 'base' ? amount : total
  return charged
    .multiply(rate || 0)
    .divide(100)
    .withDecimals(DECIMALS, true)
}
