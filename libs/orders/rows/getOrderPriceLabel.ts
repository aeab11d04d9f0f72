import type { OrderType } from '@veltra/api/enumerations'

const LABELS: Partial<Record<OrderType, string>> = {
  'stop-loss': 'stop',
  'take-profit': 'profit',
  market: 'price',
  'settle-position': 'price',
  'trailing-stop': 'stop',
}

/** What the price of an order is called, as the last part of the text's key. */
export const getOrderPriceLabel = (type?: OrderType) => (type && LABELS[type]) ?? 'limit'
