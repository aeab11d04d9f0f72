import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import type { OrderWithAssets } from '@veltra/orders/order'
import { getPairId } from '../hooks/getValueDecimals'
import type { useEditOrderValues } from '../hooks/useEditOrderValues'
import type { EditedOrderParams } from '../review/routes'

export type EditedValues = ReturnType<typeof useEditOrderValues>

/** For a trailing stop the offset, with the side's sign: "-2.5%" for a sell. */
const getPrice = ({ type, side }: OrderWithAssets, values: EditedValues) => {
  if (type !== 'trailing-stop') return values.price?.toString() ?? ''
  const offset = values.trailingStopMaxDeviation?.toString() ?? '0'
  return `${side === 'buy' ? '+' : '-'}${offset}${values.trailingStopUnit === 'percent' ? '%' : ''}`
}

/** What goes to the exchange, but for the second factor. */
export const toEditRequest = (txid: string, order: OrderWithAssets, values: EditedValues): OrderChange => ({
  txid,
  pair: getPairId(order),
  volume: values.amount?.toString() ?? '',
  price: getPrice(order, values),
  price2: values.price2?.toString(),
  post_only: values.postOnly,
  display_volume: values.displayVolume?.toString(),
})

/** What the confirmation reviews and sends. */
export const toReview = (
  orderId: string,
  order: OrderWithAssets,
  values: EditedValues,
): EditedOrderParams => ({
  orderId,
  amount: values.amount?.toString() ?? '',
  price: getPrice(order, values),
  price2: values.price2?.toString(),
  total: values.total?.toString() ?? '',
  post_only: values.postOnly,
  displayVolume: values.displayVolume?.toString(),
  trailingStopMaxDeviation: values.trailingStopMaxDeviation?.toString(),
  trailingStopUnit: values.trailingStopUnit,
})

/** Whether the edit holds all that the exchange needs. */
export const isComplete = ({ type }: OrderWithAssets, values: EditedValues) => {
  const { amount, price, price2, total, trailingStopMaxDeviation } = values
  const needed = [
    ...(isTriggerWithLimitPriceOrderType(type) ? [price2] : []),
    // Without a distance it would trade at once.
    ...(type === 'trailing-stop' ? [trailingStopMaxDeviation] : []),
  ]
  return [amount, price, total, ...needed].every(value => value?.gt(0))
}
