import type { OrderChange } from '@veltra/api/operations/orderRecords'
import type { Order } from '../order'

const toText = (value?: number | string | null) =>
  value === null || value === undefined ? '' : String(value)

/** What an edit changes about an open order: the fields that differ, before and after. */
export const compareEditOrderParams = (
  order: Pick<Order, 'price' | 'price2' | 'size'>,
  { price, price2, volume }: Pick<OrderChange, 'price' | 'price2' | 'volume'>,
): Record<string, string | undefined> => ({
  ...(toText(order.price) !== toText(price) && { prevPrice: toText(order.price), price }),
  ...(toText(order.price2) !== toText(price2) && { prevPrice2: toText(order.price2), price2 }),
  ...(toText(order.size) !== toText(volume) && { prevVolume: toText(order.size), volume }),
})
