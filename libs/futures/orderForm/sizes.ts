import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import type { FuturesOrderForm, MaxOrder } from './state'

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

/** The largest size that the market trades and that is no more than this one. */
export const cutSize = (size: NumberInput, quantityDecimals: number) => {
  const cut = new NumberValue(size, Math.max(0, quantityDecimals))
  if (quantityDecimals >= 0) return cut
  return new NumberValue(roundSizeToNegativeDecimals(cut.toNumber(), quantityDecimals, 'floor'), 0)
}

/** What a total buys, never more than it pays for; nothing while there is no price. */
export const calculateSizeFromTotal = (
  total: NumberInput | null | undefined,
  price: NumberInput,
  quantityDecimals: number,
  offset?: (price: NumberInput) => NumberValue,
) => {
  const effectivePrice = offset ? offset(price) : new NumberValue(price)
  const isPriced = !!total && effectivePrice.gt(0)
  return cutSize(isPriced ? new NumberValue(total).divide(effectivePrice) : 0, quantityDecimals)
}

/** Every contract here is settled in its quote currency. */
export const calculateVolumeInQuote = (size: NumberInput, price: NumberInput) =>
  new NumberValue(size).multiply(price)

type PricedSize = Pick<FuturesOrderForm, 'size' | 'limitPrice'>

/**
 * Gives an order the size with which it keeps its value at another price. That value holds through all the digits in which a
 * price is typed: counted anew from the size of each step, it would shrink, and be gone with the last digit deleted.
 */
export const createTotalKeeper = () => {
  let last: (PricedSize & { total: NumberValue }) | undefined
  return (
    { size, limitPrice }: PricedSize,
    newPrice: NumberValue | null | undefined,
    quantityDecimals: number,
  ): PricedSize => {
    const isLast = last?.size === size && last?.limitPrice === limitPrice
    const total = last && isLast ? last.total : calculateVolumeInQuote(size ?? 0, limitPrice ?? 0)
    const changed = {
      size: size && calculateSizeFromTotal(total, newPrice ?? 0, quantityDecimals).toRecord(),
      limitPrice: newPrice?.toRecord() ?? null,
    }
    last = { ...changed, total }
    return changed
  }
}
