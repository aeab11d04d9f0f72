import i18next from 'i18next'
import { isYen } from '@veltra/api/assetNames'
import { getNumberShape, getPercentShape, nameDollars } from './numberShape'
import { getShortUnit } from './shortUnits'
import { signGain } from './signGain'
import { readDigits, writeDecimal, type Digits, type FractionDigits, type NumericValue } from './writeDecimal'

export interface NumberFormatterOptions extends Partial<FractionDigits> {
  currency?: string
  ignoreCurrencySymbol?: boolean
  /** In place of "$", where nothing else tells whose dollars they are. */
  dollarSign?: string
  /** Zeros are added up to this number of decimals. */
  padEndValue?: number
  /** Where there is little room, decimals give way: of billions nobody needs them. */
  mostDigits?: number
  /** Digits beyond the last decimal are dropped: nobody owns what rounding adds. */
  cuts?: boolean
  /** Prices of yen have decimals, amounts have none. */
  ignoreJpyOverride?: boolean
}

/** Values below the threshold would show as zero, and so get more decimals. */
export interface SmallValueOptions {
  smallValueThreshold?: number
  yenSmallValueThreshold?: number
  minSmallDecimals?: number
  maxSmallDecimals?: number
}

export interface NumberFormatter {
  /** An empty text for what is no number. */
  format(value: NumericValue): string
  formatToParts(value: NumericValue): { formattedValue: string; currency: string }
}

const MOST_SMALL_DECIMALS = 8

const getFractionDigits = (options: NumberFormatterOptions): FractionDigits => {
  const { currency, ignoreJpyOverride, padEndValue = 0 } = options
  if (isYen(currency) && !ignoreJpyOverride) return { minFractions: 0, maxFractions: 0 }
  const minFractions = Math.max(options.minFractions ?? 0, padEndValue)
  return { minFractions, maxFractions: Math.max(options.maxFractions ?? 3, minFractions) }
}

/** How far off a sum of floating-point numbers may be, as a share of it. Amounts differ by more. */
const LARGEST_NOISE = 2 ** -49

/** Sums of floating-point numbers end in noise, such as 0.7999999999999999, which would cost a cent. */
const readWithoutNoise = (value: NumericValue, decimals: number) => {
  if (typeof value !== 'number') return undefined
  const nearest = Number(value.toFixed(decimals))
  return Math.abs(value - nearest) <= Math.abs(value) * LARGEST_NOISE ? readDigits(nearest) : undefined
}

const cutDigits = (value: NumericValue, digits: Digits, { maxFractions }: FractionDigits): Digits =>
  readWithoutNoise(value, maxFractions) ?? { ...digits, fraction: digits.fraction.slice(0, maxFractions) }

/** One decimal alone says too little. */
const fitDigits = ({ minFractions, maxFractions }: FractionDigits, room: number): FractionDigits => {
  const most = room < 2 ? 0 : room
  return { minFractions: Math.min(minFractions, most), maxFractions: Math.min(maxFractions, most) }
}

export const getNumberFormatter = (
  locale: string,
  options: NumberFormatterOptions = {},
  small: SmallValueOptions = {},
): NumberFormatter => {
  const { currency = '', ignoreCurrencySymbol, mostDigits = Infinity, cuts = false } = options
  const shape = nameDollars(
    getNumberShape(locale, ignoreCurrencySymbol ? undefined : currency),
    options.dollarSign,
  )
  const usual = getFractionDigits(options)
  const forSmall = {
    minFractions: small.minSmallDecimals ?? usual.minFractions,
    maxFractions: small.maxSmallDecimals ?? Math.max(MOST_SMALL_DECIMALS, usual.maxFractions),
  }
  const threshold = (isYen(currency) ? small.yenSmallValueThreshold : small.smallValueThreshold) ?? 0

  const format = (value: NumericValue) => {
    const digits = readDigits(value)
    if (!digits) return ''
    const size = Math.abs(Number(value))
    const fractions = fitDigits(
      size > 0 && size < threshold ? forSmall : usual,
      mostDigits - digits.whole.length,
    )
    return writeDecimal(cuts ? cutDigits(value, digits, fractions) : digits, shape, fractions)
  }
  return { format, formatToParts: value => ({ formattedValue: format(value), currency }) }
}

const PERCENT_DECIMALS = 2

/** Writes a fraction as a percentage: 0.125 as "12.5%". */
export class PercentFormatter {
  private readonly shape
  private readonly digits: FractionDigits

  constructor(locale: string, { minFractions, maxFractions }: Partial<FractionDigits> = {}) {
    this.shape = getPercentShape(locale)
    this.digits = { minFractions: minFractions ?? 0, maxFractions: maxFractions ?? PERCENT_DECIMALS }
  }

  readonly format = (value: NumericValue) => {
    const digits = readDigits(value)
    if (!digits) return ''
    const fraction = digits.fraction.padEnd(2, '0')
    const whole = (digits.whole + fraction.slice(0, 2)).replace(/^0+(?=\d)/, '')
    return writeDecimal({ ...digits, whole, fraction: fraction.slice(2) }, this.shape, this.digits)
  }

  readonly formatToParts = (value: NumericValue) => ({ formattedValue: this.format(value) })
}

/** English in Spain writes numbers as Spanish does. */
export const toNumberLocale = (locale: string) => (locale === 'en-ES' ? 'es-ES' : locale)

const getPercentageLocale = () => toNumberLocale(i18next.language || 'en')

/** Gives what is written already the sign as the language of the app has it: "4-7.5%", and "%4-7,5" in Turkish. */
export const withPercentSign = (numbers: string) =>
  getPercentShape(getPercentageLocale()).positive.join(numbers)

/**
 * Writes a value that is in per cent already, in the language of the app: "+1.25%". Changes have a sign, and stand below each
 * other so often that all have the same decimals.
 */
export const formatPercentage = (
  value: number,
  withSign = false,
  withPercentSymbol = false,
  withPaddedDecimals = false,
) => {
  const locale = getPercentageLocale()
  const digits = readDigits(value)
  if (!digits) return ''
  const text = writeDecimal(digits, withPercentSymbol ? getPercentShape(locale) : getNumberShape(locale), {
    minFractions: withSign || withPaddedDecimals ? PERCENT_DECIMALS : 0,
    maxFractions: PERCENT_DECIMALS,
  })
  return withSign ? signGain(text) : text
}

interface SummaryOptions {
  asset: string
  isFiat?: boolean
  ignoreCurrencySymbol?: boolean
  maxFractions?: number
  padEndValue?: number
  cuts?: boolean
}

/** A short text for a large amount: "1.2M", "1,2 Mio." in German, and "1,2M" for English in Spain. */
export const summarizePrice = (
  value: number,
  locale: string,
  { asset, isFiat, ignoreCurrencySymbol, maxFractions = 1, padEndValue = 0, cuts = false }: SummaryOptions,
) => {
  // What is cut is never lifted into the next unit, where little would be left of it.
  const [power, unit] = getShortUnit(locale, Math.abs(value), cuts ? MOST_SMALL_DECIMALS : maxFractions)
  const size = value / 10 ** power
  const digits = readDigits(size)
  if (!digits) return ''
  const shape = getNumberShape(toNumberLocale(locale), isFiat && !ignoreCurrencySymbol ? asset : undefined)
  const isTiny = value !== 0 && Math.abs(value) < 10 ** -maxFractions
  // Languages without a short form for thousands write them in full, and then no decimals.
  const isLong = !unit && digits.whole.length > 3
  const fractions = isLong
    ? { minFractions: 0, maxFractions: 0 }
    : { minFractions: padEndValue, maxFractions: isTiny ? MOST_SMALL_DECIMALS : maxFractions }
  return writeDecimal(cuts ? cutDigits(size, digits, fractions) : digits, shape, fractions, unit)
}
