import { isEqual } from 'es-toolkit/predicate'
import { getPlaidEUConfig, type PlaidEUPayment } from './constants'
import { getNetworkInfo } from './methodRecord'
import {
  parseFundingProcessingTime,
  TIME_UNITS,
  type ParsedProcessingTimePart,
  type TimeUnit,
} from './parseProcessingTime'
import { TranslationEnumKeys, type TranslateFn } from './translations'
import type { FundingMethodConfig, FundingMethodRecord } from './types'

interface TimedMethod extends Omit<PlaidEUPayment, 'asset'> {
  methodModel: FundingMethodRecord
  methodConfig: FundingMethodConfig
}

/** As the exchange writes it, such as "1BDay-3BDay". */
export const getProcessingTime = ({ methodModel, methodConfig, ...payment }: TimedMethod) =>
  getPlaidEUConfig({ ...payment, asset: methodModel.asset })?.processingTime ||
  methodConfig.processingTime ||
  String(getNetworkInfo(methodModel)?.confirmation_time ?? '') ||
  undefined

const TEXT_OF_UNIT: Readonly<Record<TimeUnit, string>> = {
  seconds: TranslationEnumKeys.PROCESSING_TIME_X_SECONDS,
  minutes: TranslationEnumKeys.PROCESSING_TIME_X_MINUTES,
  hours: TranslationEnumKeys.PROCESSING_TIME_X_HOURS,
  days: TranslationEnumKeys.PROCESSING_TIME_X_DAYS,
  'business days': TranslationEnumKeys.PROCESSING_TIME_X_BUSINESS_DAYS,
  months: TranslationEnumKeys.PROCESSING_TIME_X_MONTHS,
  years: TranslationEnumKeys.PROCESSING_TIME_X_YEARS,
}

/** `count` replaces that of the part: "1-3". */
const parsedPartToText = ({ prefix, length }: ParsedProcessingTimePart, t: TranslateFn, count?: string) => {
  if (!length && prefix === '~') return t(TranslationEnumKeys.PROCESSING_TIME_NEAR_INSTANT) ?? ''
  const write = () => {
    if (!length) return t(TranslationEnumKeys.PROCESSING_TIME_INSTANT)
    if (!count && length.unit === 'days' && length.count === 0) {
      return t(TranslationEnumKeys.PROCESSING_TIME_SAME_DAY)
    }
    return t(TEXT_OF_UNIT[length.unit], { count: count ?? length.count })
  }
  return [prefix, write()].filter(Boolean).join(' ')
}

/** "1-3 business days" for "1BDay-3BDay". A value that can't be read stays as it is. */
export const getProcessingTimeText = (value: string | undefined, t: TranslateFn) => {
  if (!value) return undefined
  const [first, last] = parseFundingProcessingTime(value)
  if (!first) return value
  if (!last) return parsedPartToText(first, t)
  if (first.length && first.length.unit === last.length?.unit) {
    return parsedPartToText(first, t, `${first.length.count}-${last.length.count}`)
  }
  return `${parsedPartToText(first, t)} - ${parsedPartToText(last, t)}`
}

const compareParts = (one: ParsedProcessingTimePart, other: ParsedProcessingTimePart) => {
  if (!one.length || !other.length) {
    if (one.length || other.length) return one.length ? 1 : -1
    return Number(one.prefix !== '') - Number(other.prefix !== '')
  }
  const byUnit = TIME_UNITS.indexOf(one.length.unit) - TIME_UNITS.indexOf(other.length.unit)
  return byUnit || one.length.count - other.length.count
}

const SLOW_UNITS: readonly TimeUnit[] = ['days', 'business days', 'months', 'years']

/** Nobody writes "instant - 3 business days", but "0-3 business days". */
const roundFirstPartToLastPart = (
  fastest: ParsedProcessingTimePart,
  slowest: ParsedProcessingTimePart,
): ParsedProcessingTimePart => {
  if (!slowest.length) return slowest
  const isSlow = SLOW_UNITS.includes(slowest.length.unit)
  return fastest.length || !isSlow ? fastest : { prefix: '', length: { ...slowest.length, count: 0 } }
}

/** One range for several methods, from the fastest to the slowest. */
export const getCombinedProcessingTimeText = (values: readonly string[], t: TranslateFn) => {
  if (values.length < 2) return getProcessingTimeText(values[0], t)
  const parts = values
    .flatMap(parseFundingProcessingTime)
    .filter(part => part !== undefined)
    .sort(compareParts)
  const slowest = parts.at(-1)
  if (!parts[0] || !slowest) return values[0]

  const fastest = roundFirstPartToLastPart(parts[0], slowest)
  if (isEqual(fastest, slowest)) return parsedPartToText(slowest, t)
  if (fastest.length && fastest.length.unit === slowest.length?.unit) {
    return parsedPartToText(fastest, t, `${fastest.length.count}-${slowest.length.count}`)
  }
  return `${parsedPartToText(fastest, t)} - ${parsedPartToText(slowest, t)}`
}
