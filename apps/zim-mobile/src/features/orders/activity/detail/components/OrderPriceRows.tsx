import type { OrderType } from '@veltra/api/enumerations'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { OrderFormats } from '@veltra/orders/details/useOrderFormats'
import { getOrderPrice } from '@veltra/orders/rows/orderPrice'
import { getOrderPriceLabel } from '@veltra/orders/rows/getOrderPriceLabel'

type Price = number | null | undefined

interface OrderPriceRowsProps {
  order: { type: OrderType; price?: Price; price2?: Price; averagePrice?: Price }
  formats: OrderFormats
}

/** The price of an order, and the one that sets it off. */
export const OrderPriceRows = ({ order, formats: { formatPrice, quoteName } }: OrderPriceRowsProps) => {
  const price = getOrderPrice(order)
  const triggerPrice = isTriggerWithLimitPriceOrderType(order.type) && order.price
  const trigger = order.type === 'take-profit-limit' ? 'profit' : 'stop'
  return (
    <>
      {!!price && (
        <DetailRow
          label={`tradingActivity.priceType.${getOrderPriceLabel(order.type)}`}
          value={formatPrice(price)}
          unit={quoteName}
        />
      )}
      {!!triggerPrice && (
        <DetailRow
          label={`tradingActivity.priceType.${trigger}`}
          value={formatPrice(triggerPrice)}
          unit={quoteName}
        />
      )}
    </>
  )
}
