import type { ClosedOrderWithAssets } from '../order'
import type { OrdersHistoryItemProps } from './OrdersHistoryItem'

/** What the row of a closed order shows of it. */
export const toOrdersHistoryItem = (order: ClosedOrderWithAssets): OrdersHistoryItemProps => ({
  orderId: order.orderId,
  base: order.base,
  quote: order.quote,
  orderType: order.type,
  side: order.side,
  size: order.size,
  price: order.price,
  price2: order.price2,
  averagePrice: order.averagePrice,
  percentFill: order.percentFill,
  volumeExecuted: order.volumeExecuted,
  status: order.status,
  closedTime: order.closedTime,
  flags: order.flags,
  isTriggered: order.triggered,
  leverage: order.leverage,
})
