import type { OpenOrder } from '../order'
import type { OpenOrderItemProps } from './OpenOrderItem'

/** What the row of an open order shows of it. */
export const toOpenOrderItem = (order: OpenOrder): OpenOrderItemProps => ({
  orderId: order.orderId,
  pair: order.pair,
  instrument: order.instrument,
  side: order.side,
  type: order.type,
  price: order.price,
  price2: order.price2,
  size: order.size,
  leverage: order.leverage,
  triggered: order.triggered,
  volumeInQuoteCurrency: order.flags?.volumeInQuoteCurrency,
  hasConditionalOrder: !!order.conditionalClose && !!order.contingent,
})
