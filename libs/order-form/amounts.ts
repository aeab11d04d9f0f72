import type { OrderSide, OrderType, TrailingUnit } from '@veltra/api/enumerations'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'

// Amount, price and total of an order. Digits beyond the decimals are cut.

/** Turns the market's price into that at which a trailing stop is likely to trade. */
export type OffsetFunction = (price: NumberInput) => NumberValue

type Offset = OffsetFunction | null | undefined

/** However far a stop trails, nobody pays for selling. */
const getPrice = (price: NumberInput, offset: Offset) => {
  const effective = offset?.(price) ?? new NumberValue(price)
  return effective.lt(0) ? new NumberValue(0) : effective
}

export const calculateTotal = (amount: NumberInput, price: NumberInput, decimals: number, offset?: Offset) =>
  getPrice(price, offset).multiply(amount).withDecimals(decimals, true)

/** Nothing where the price buys nothing. Takes the decimals, or the pair that has them. */
export const calculateAmount = (
  total: NumberInput,
  price: NumberInput,
  lots: Pick<AssetPair, 'lot_decimals'> | number | undefined,
  offset?: Offset,
) => {
  const decimals = typeof lots === 'number' ? lots : (lots?.lot_decimals ?? 0)
  const effectivePrice = getPrice(price, offset)
  return effectivePrice.gt(0)
    ? new NumberValue(total).divide(effectivePrice).withDecimals(decimals, true)
    : undefined
}

/** Of figures that are only shown: a coin that is worth next to nothing needs them. */
export const SHOWN_DECIMALS = 8

// Trailing stops: who sells gets less than the market's price, who buys pays more.

export const calcOffsetWithDirection = (tradeType: OrderSide, deviation: NumberInput) =>
  new NumberValue(deviation).multiply(tradeType === 'sell' ? -1 : 1)

export const currencyOffsetFn =
  (offset: NumberInput, decimals: number): OffsetFunction =>
  price =>
    new NumberValue(price).add(offset).withDecimals(decimals, true)

export const percentOffsetFn =
  (offset: NumberInput, decimals: number): OffsetFunction =>
  price =>
    new NumberValue(offset).divide(100).add(1).multiply(price).withDecimals(decimals, true)

/** With how many decimals the distance of a trailing stop is typed in per cent. */
export const PERCENT_DECIMALS = 1

const roundTo = (value: NumberValue, decimals: number) =>
  value.add(`5e${-decimals - 1}`).withDecimals(decimals, true)

/** The same distance in the other unit, at this price. Rounded, so that 5 % is 5 % again after a change there and back. */
export const changeTrailingValue = (
  deviation: NumberInput,
  price: NumberInput,
  unit: TrailingUnit,
  decimals: number,
) => {
  const distance = new NumberValue(deviation)
  if (new NumberValue(price).isZero()) return distance
  return unit === 'percent'
    ? roundTo(distance.multiply(100).divide(price), PERCENT_DECIMALS)
    : roundTo(distance.multiply(price).divide(100), decimals)
}

/** At whatever price these trade, their total is an estimate, shown with a "~". */
const ESTIMATED_TYPES: readonly (OrderType | null | undefined)[] = ['market', 'trailing-stop']

/** Only the total is shown; a price of less than a cent would get lost in its decimals. */
const OFFSET_DECIMALS = 12

/** What an order comes to. With `isEstimate`, the total of any type counts as one. */
export const calculateTotalWithOffset = (
  orderType: OrderType | null | undefined,
  tradeType: OrderSide,
  size: NumberInput | null | undefined,
  price: NumberInput | null | undefined,
  trailingUnit: TrailingUnit | null | undefined,
  trailingOffset: NumberInput | null | undefined,
  decimals: number,
  isEstimate = false,
): { total: NumberValue | undefined; shouldShowPrefix: boolean } => {
  const isTrailing = orderType === 'trailing-stop' && !!trailingOffset
  const createOffset = trailingUnit === 'quote_currency' ? currencyOffsetFn : percentOffsetFn
  const offset = isTrailing
    ? createOffset(calcOffsetWithDirection(tradeType, trailingOffset), OFFSET_DECIMALS)
    : undefined
  return {
    total: size && price ? calculateTotal(size, price, decimals, offset) : undefined,
    shouldShowPrefix: isEstimate || ESTIMATED_TYPES.includes(orderType),
  }
}

// Shares

/** How many per cent of the whole a part is; 0 where there is no whole. */
export const calculatePercentage = (whole: NumberInput, part: NumberInput) => {
  const share = new NumberValue(part).multiply(100).divide(whole)
  return share.isFinite() ? share.toNumber() : 0
}

export const calculateValueByPercentage = (whole: NumberInput, percent: number, decimals: number) =>
  new NumberValue(whole).multiply(percent).divide(100).withDecimals(decimals, true)

export const calculateAmountFromPercent = calculateValueByPercentage

/** For selectors that give a new decimal each time: `useSelector(select, isNumberValueEq)`. */
export const isNumberValueEq = (one?: NumberValue | null, other?: NumberValue | null) =>
  one && other ? one.eq(other) : !one === !other
