import { mapValues } from 'es-toolkit/object'

type Fields = Intl.DateTimeFormatOptions

const SHORT: Fields = { year: 'numeric', month: 'numeric', day: 'numeric' }
const MED: Fields = { year: 'numeric', month: 'short', day: 'numeric' }
const FULL: Fields = { year: 'numeric', month: 'long', day: 'numeric' }
const HUGE: Fields = { ...FULL, weekday: 'long' }

/** One clock everywhere, as on other exchanges: a list and the details behind it show the same time. */
const SIMPLE: Fields = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' }
const WITH_SECONDS: Fields = { ...SIMPLE, second: '2-digit' }
const SHORT_OFFSET: Fields = { timeZoneName: 'short' }
const LONG_OFFSET: Fields = { timeZoneName: 'long' }

/** Which parts of a date show, and how long. A text shows a date through them: "Since {{val, DATE_MED}}". */
const PRESETS = {
  DATE_SHORT: SHORT,
  DATE_MED: MED,
  DATE_MED_WITH_WEEKDAY: { ...MED, weekday: 'short' },
  DATE_FULL: FULL,
  DATE_FULL_NO_DAY: { year: 'numeric', month: 'long' },
  DATE_HUGE: HUGE,
  TIME_SIMPLE: SIMPLE,
  TIME_WITH_SECONDS: WITH_SECONDS,
  TIME_WITH_SHORT_OFFSET: { ...WITH_SECONDS, ...SHORT_OFFSET },
  TIME_WITH_LONG_OFFSET: { ...WITH_SECONDS, ...LONG_OFFSET },
  TIME_24_SIMPLE: SIMPLE,
  TIME_24_WITH_SECONDS: WITH_SECONDS,
  TIME_24_WITH_SHORT_OFFSET: { ...WITH_SECONDS, ...SHORT_OFFSET },
  TIME_24_WITH_LONG_OFFSET: { ...WITH_SECONDS, ...LONG_OFFSET },
  DATETIME_SHORT: { ...SHORT, ...SIMPLE },
  DATETIME_SHORT_WITH_SECONDS: { ...SHORT, ...WITH_SECONDS },
  DATETIME_MED: { ...MED, ...SIMPLE },
  DATETIME_MED_WITH_SECONDS: { ...MED, ...WITH_SECONDS },
  DATETIME_MED_WITH_WEEKDAY: { ...MED, ...SIMPLE, weekday: 'short' },
  DATETIME_FULL: { ...FULL, ...SIMPLE, ...SHORT_OFFSET },
  DATETIME_FULL_WITH_SECONDS: { ...FULL, ...WITH_SECONDS, ...SHORT_OFFSET },
  DATETIME_HUGE: { ...HUGE, ...SIMPLE, ...LONG_OFFSET },
  DATETIME_HUGE_WITH_SECONDS: { ...HUGE, ...WITH_SECONDS, ...LONG_OFFSET },
} satisfies Record<string, Fields>

const FIELD_NAMES =
  'year month day weekday era dayPeriod hour minute second fractionalSecondDigits timeZoneName timeZone hour12 hourCycle calendar numberingSystem dateStyle timeStyle'.split(
    ' ',
  )

type FormatOptions = { formatParams?: Fields } & Record<string, unknown>
export type DateFormat = (
  language?: string,
  options?: FormatOptions,
) => (value?: Date | number | null) => string

/** Building a formatter is slow, so each is kept. A translation's options hold the date too, which must not count. */
const createFormat = (preset: Fields): DateFormat => {
  const formatters = new Map<string, Intl.DateTimeFormat>()
  return (language, { formatParams, ...options } = {}) => {
    const given: Record<string, unknown> = { ...formatParams, ...options }
    const changes = FIELD_NAMES.filter(name => given[name] !== undefined).map(name => [name, given[name]])
    const fields: Fields = { ...preset, ...Object.fromEntries(changes) }
    const kind = JSON.stringify([language, fields])
    return value => {
      const time = Number(value ?? NaN)
      // Android's engine would take it for the start of 1970.
      if (Number.isNaN(time)) return String(value ?? '')
      // Each keeps the time zone in which it was made, and travellers leave that.
      const key = kind + new Date().getTimezoneOffset()
      try {
        // Fails where the engine doesn't know the time zone.
        const formatter = formatters.get(key) ?? new Intl.DateTimeFormat(language, fields)
        formatters.set(key, formatter)
        return formatter.format(time)
      } catch {
        return String(value ?? '')
      }
    }
  }
}

export const dateTimePresets = mapValues(PRESETS, createFormat)
