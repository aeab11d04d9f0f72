import { NumberValue } from '@veltra/framework/NumberValue'

export const ZERO = new NumberValue(0)

/** Nothing for what is no number, as records hold it and users type it. */
export const readDecimal = (value: unknown) => {
  if (value instanceof NumberValue) return value.isFinite() ? value : undefined
  if (typeof value !== 'number' && typeof value !== 'string') return undefined
  const text = String(value).trim()
  return text !== '' && Number.isFinite(Number(text)) ? new NumberValue(text) : undefined
}

const findBound =
  (isBeyond: (value: NumberValue, last: NumberValue) => boolean) =>
  (...values: readonly (NumberValue | undefined)[]) =>
    values.reduce((last, value) => (value && (!last || isBeyond(value, last)) ? value : last), undefined)

/** Of those that are there. */
export const smallest = findBound((value, last) => value.lt(last))
export const largest = findBound((value, last) => value.gt(last))

export const atLeastZero = (value: NumberValue) => (value.lt(0) ? ZERO : value)

/** Away from zero, as fees are counted. */
export const roundUp = (value: NumberValue, decimals: number) => {
  const cut = value.withDecimals(decimals, true)
  if (cut.eq(value)) return cut
  const step = new NumberValue(`1e-${decimals}`)
  return value.lt(0) ? cut.subtract(step) : cut.add(step)
}
