import { NumberValue } from '@veltra/framework/NumberValue'
import type { NumberShape } from './numberShape'
import { readDigits, writeDecimal, type NumericValue } from './writeDecimal'

/** As inputs and requests have it. */
const PLAIN: NumberShape = {
  decimalSeparator: '.',
  groupSeparator: '',
  groupSize: 3,
  fewestGroupedDigits: Infinity,
  positive: ['', ''],
  negative: ['-', ''],
}

/**
 * A plain decimal text without zeros at its end: "2.5" for 2.50. More decimals than asked for are rounded, so cut first what
 * must not grow, such as a balance. With 0 decimals the value stays as it is.
 */
export const numberToPrecisionString = (value: NumericValue, decimals: number) => {
  if (decimals === 0) return typeof value === 'number' ? new NumberValue(value).toString() : String(value)
  const digits = readDigits(value)
  return digits ? writeDecimal(digits, PLAIN, { minFractions: 0, maxFractions: decimals }) : String(value)
}
