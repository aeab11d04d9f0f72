import { NumberValue } from '@veltra/framework/NumberValue'
import type { AlertPredicate } from '@veltra/notifications/priceAlerts/actions'

const PART = 0.05

export type PriceStep = 'decrease' | 'increase'

/** Moves a price by a twentieth of what the market last paid. */
export const movePrice = (price: NumberValue, last: number, direction: PriceStep, decimals: number) => {
  const step = new NumberValue(last).multiply(PART).withDecimals(decimals)
  return (direction === 'increase' ? price.add(step) : price.subtract(step)).withDecimals(decimals)
}

const OTHER_WAY = { gt: 'lt', ge: 'le', le: 'ge', lt: 'gt' } as const

/** Has an alert wait for the market to get to the price: one that is met already would go off at once. */
export const awaitPrice = (predicate: AlertPredicate, price: NumberValue, last: number): AlertPredicate => {
  const awaitsRise = predicate === 'gt' || predicate === 'ge'
  return awaitsRise === price.gt(last) ? predicate : OTHER_WAY[predicate]
}
