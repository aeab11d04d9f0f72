import type { NumberValue } from '@veltra/framework/NumberValue'
import type { NumberShape } from './numberShape'

export type NumericValue = number | string | NumberValue

export interface FractionDigits {
  minFractions: number
  maxFractions: number
}

export interface Digits {
  isNegative: boolean
  whole: string
  fraction: string
}

/** Writes "1.5e-7" as "0.00000015". */
const withoutExponent = (text: string) => {
  const [, sign = '', whole = '', fraction = '', exponent = 0] =
    /^([+-]?)(\d+)(?:\.(\d*))?e([+-]?\d+)$/i.exec(text) ?? []
  const point = whole.length + Number(exponent)
  const digits = (whole + fraction).padEnd(point, '0').padStart(whole.length + fraction.length - point, '0')
  const split = Math.max(point, 0)
  return `${sign}${digits.slice(0, split)}.${digits.slice(split)}`
}

/** Exact, so that no digit of a price gets lost; nothing for what is no number. */
export const readDigits = (value: NumericValue): Digits | undefined => {
  let text = String(value)
  if (/e/i.test(text)) text = withoutExponent(text)
  const isNegative = text.startsWith('-')
  const point = text.indexOf('.')
  const whole = text.slice(isNegative ? 1 : 0, point < 0 ? undefined : point)
  const fraction = point < 0 ? '' : text.slice(point + 1)
  return /^\d+$/.test(whole + fraction) ? { isNegative, whole: whole || '0', fraction } : undefined
}

const FIVE = '5'.charCodeAt(0)

const round = ({ isNegative, whole, fraction }: Digits, decimals: number): Digits => {
  if (fraction.length <= decimals) return { isNegative, whole, fraction }
  const kept = whole + fraction.slice(0, decimals)
  const digits =
    fraction.charCodeAt(decimals) < FIVE ? kept : String(BigInt(kept) + 1n).padStart(kept.length, '0')
  const point = digits.length - decimals
  return { isNegative, whole: digits.slice(0, point), fraction: digits.slice(point) }
}

const group = (whole: string, { groupSeparator, groupSize, fewestGroupedDigits }: NumberShape) => {
  if (whole.length < fewestGroupedDigits) return whole
  let end = whole.length - 3
  let text = whole.slice(end)
  for (; end > groupSize; end -= groupSize) text = whole.slice(end - groupSize, end) + groupSeparator + text
  return whole.slice(0, end) + groupSeparator + text
}

const trimZeros = (fraction: string, fewest: number) => {
  let end = fraction.length
  while (end > fewest && fraction[end - 1] === '0') end--
  return fraction.slice(0, end).padEnd(fewest, '0')
}

/**
 * Writes a number as the locale does. The platform's own formatter leaves the script engine for every value on phones,
 * too slow for lists that show hundreds of prices a second.
 */
export const writeDecimal = (
  digits: Digits,
  shape: NumberShape,
  { minFractions, maxFractions }: FractionDigits,
  unit = '',
) => {
  const { isNegative, whole, fraction } = round(digits, maxFractions)
  const shown = trimZeros(fraction, minFractions)
  const isBelowZero = isNegative && /[1-9]/.test(whole + shown)
  const [before, after] = isBelowZero ? shape.negative : shape.positive
  const decimals = shown && shape.decimalSeparator + shown
  return before + group(whole, shape) + decimals + unit + after
}
