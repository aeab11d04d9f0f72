/** From the fastest. */
export const TIME_UNITS = ['seconds', 'minutes', 'hours', 'days', 'business days', 'months', 'years'] as const
export type TimeUnit = (typeof TIME_UNITS)[number]

/** One end of a processing time: "~instant", "2 hours". */
export interface ParsedProcessingTimePart {
  /** "~" or "<", as sent. */
  prefix: string
  /** Instant without one. */
  length?: { count: number; unit: TimeUnit }
}

const readNumber = (text: string) => Number(text.replace(',', '.'))

/** In the largest unit that keeps it whole. */
const parseNetworkConfirmationTime = (minutes: number): ParsedProcessingTimePart['length'] => {
  const hours = minutes / 60
  const days = hours / 24
  if (minutes < 60 || !Number.isInteger(hours)) return { count: minutes, unit: 'minutes' }
  return hours < 24 || !Number.isInteger(days)
    ? { count: hours, unit: 'hours' }
    : { count: days, unit: 'days' }
}

const DECIMAL = String.raw`\d+(?:[.,]\d+)?`
const ISO_8601 = new RegExp(
  `^P(?:(\\d+Y)?(\\d+M)?(?:\\d+W)?(\\d+D)?(?:T(${DECIMAL}H)?(${DECIMAL}M)?(${DECIMAL}S)?)?)$`,
)
const ISO_8601_UNITS = ['years', 'months', 'days', 'hours', 'minutes', 'seconds'] as const

const parseLength = (text: string): ParsedProcessingTimePart['length'] => {
  if (new RegExp(`^${DECIMAL}$`).test(text)) return parseNetworkConfirmationTime(readNumber(text))
  const [, businessDays] = /^(\d+)BDay$/i.exec(text) ?? []
  if (businessDays) return { count: Number(businessDays), unit: 'business days' }
  const components = ISO_8601.exec(text)?.slice(1) ?? []
  // The first says enough.
  const index = components.findIndex(Boolean)
  const unit = ISO_8601_UNITS[index]
  return unit && { count: readNumber(components[index]!.slice(0, -1)), unit }
}

const parseProcessingTimePart = (text: string): ParsedProcessingTimePart | undefined => {
  const [, prefix = '', body = ''] = /^([~<]*)(.*)$/.exec(text) ?? []
  if (/^instant$/i.test(body)) return { prefix }
  const length = parseLength(body)
  return length && { prefix, length }
}

/**
 * Reads "1BDay-3BDay", "~instant", "PT2H" or a number of minutes. A side that says nothing is absent.
 */
export const parseFundingProcessingTime = (value: string) => {
  const [first = '', last = ''] = value.split('-')
  return [parseProcessingTimePart(first), parseProcessingTimePart(last)] as const
}
