import type { OrderType } from '@veltra/api/enumerations'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { NumberValue } from '@veltra/framework/NumberValue'

type Price = number | null | undefined

interface OrderPrices {
  readonly type?: OrderType
  readonly price?: Price
  readonly price2?: Price
  readonly averagePrice?: Price
}

/** The price to show for an order. */
export const getOrderPrice = ({ type, price, price2, averagePrice }: OrderPrices) => {
  if (type === 'market' || type === 'settle-position') return averagePrice
  return isTriggerWithLimitPriceOrderType(type) ? price2 : price
}

/**
 * How many per cent the market has to move for the order, and which way; null while either price is unknown. Once triggered, an
 * order with two prices waits for the second.
 */
export const getOrderDistanceToMarketPrice = (
  price: Price,
  price2: Price,
  marketPrice: Price,
  triggered?: boolean,
) => {
  const awaited = (triggered && price2) || price || price2
  if (!awaited || !marketPrice) return null
  return new NumberValue(awaited)
    .subtract(marketPrice)
    .multiply(100)
    .divide(marketPrice)
    .withDecimals(2, true)
}
