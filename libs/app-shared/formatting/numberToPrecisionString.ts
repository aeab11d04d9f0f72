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
  const digits = decimals > 0 || typeof value === 'number' ? readDigits(value) : undefined
  const maxFractions = decimals || Number.POSITIVE_INFINITY
  return digits ? writeDecimal(digits, PLAIN, { minFractions: 0, maxFractions }) : String(value)
}
