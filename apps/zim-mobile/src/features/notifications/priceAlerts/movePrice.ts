import { NumberValue } from '@veltra/framework/NumberValue'

const PART = 0.05

export type PriceStep = 'decrease' | 'increase'

/** Moves a price by a twentieth of what the market last paid. */
export const movePrice = (price: NumberValue, last: number, direction: PriceStep, decimals: number) => {
  const step = new NumberValue(last).multiply(PART).withDecimals(decimals)
  return (direction === 'increase' ? price.add(step) : price.subtract(step)).withDecimals(decimals)
}
