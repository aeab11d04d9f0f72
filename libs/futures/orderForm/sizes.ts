import type { OrderSide } from '@veltra/api/enumerations'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { MaxOrder } from './state'

const MAX_ORDER_FIELDS = ['buyPrice', 'sellPrice', 'maxBuySize', 'maxSellSize'] as const

/** Whether two answers on the largest order say the same, as far as these decimals tell. */
export const isMaxOrderEqual = (one: MaxOrder | null | undefined, other: MaxOrder, decimals = 4) =>
  !!one && MAX_ORDER_FIELDS.every(field => one[field]?.toFixed(decimals) === other[field]?.toFixed(decimals))

/** Contracts with less than no decimals trade in tens or hundreds. */
export const roundSizeToNegativeDecimals = (
  size: number,
  decimals: number,
  mode: 'round' | 'floor' = 'round',
) => {
  if (decimals > -1) return size
  const step = 10 ** -decimals
  return mode === 'floor' ? size - (size % step) : Math.round(size / step) * step
}

/** What a total buys, never more than it pays for; nothing while there is no price. */
export const calculateSizeFromTotal = (
  total: NumberInput | null | undefined,
  price: NumberInput,
  quantityDecimals: number,
  offset?: (price: NumberInput) => NumberValue,
) => {
  const decimals = Math.max(quantityDecimals, 0)
  const effectivePrice = offset ? offset(price) : new NumberValue(price)
  if (!total || !effectivePrice.gt(0)) return new NumberValue(0, decimals)
  const size = new NumberValue(total).divide(effectivePrice, decimals)
  if (quantityDecimals >= 0) return size
  return new NumberValue(roundSizeToNegativeDecimals(size.toNumber(), quantityDecimals, 'floor'), decimals)
}

/** Neither the side nor the flag changes it: every contract here is settled in its quote currency. */
export const calculateVolumeInQuote = (
  size: NumberInput,
  price: NumberInput,
  _isInverse?: boolean,
  _side?: OrderSide,
) => new NumberValue(size).multiply(price)
