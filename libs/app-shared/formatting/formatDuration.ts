import { formatDuration as writeDuration, type Duration } from 'date-fns'
import { getDateFnsLocale } from '../intl/getDateFnsLocale'

const UNITS = ['years', 'months', 'days', 'hours', 'minutes', 'seconds'] as const
type Unit = (typeof UNITS)[number]

interface Options {
  /** The finest unit that shows. */
  maxPrecision?: Unit
  maxUnits?: number
  /** Counts a begun unit as a whole one. */
  useCeiling?: boolean
  language?: string
}

const roundUp = (duration: Duration, unit: Unit): Duration => {
  if (!(unit in duration)) return duration
  const hasRest = unit === 'seconds' || UNITS.slice(UNITS.indexOf(unit) + 1).some(finer => duration[finer])
  return { ...duration, [unit]: (duration[unit] ?? 0) + Number(hasRest) }
}

/** A time span in words, from its largest unit on: "2 days, 3 hours". Loads every language's words. */
export const formatDuration = (
  duration: Duration,
  { maxPrecision = 'seconds', maxUnits = 1, useCeiling = true, language }: Options = {},
) => {
  const largest = UNITS.findIndex(unit => duration[unit])
  const shown = UNITS.slice(largest, UNITS.indexOf(maxPrecision) + 1).slice(0, maxUnits)
  const finest = shown.at(-1) ?? maxPrecision
  return writeDuration(useCeiling ? roundUp(duration, finest) : duration, {
    format: shown.length > 0 ? shown : [maxPrecision],
    delimiter: ', ',
    locale: getDateFnsLocale(language),
  })
}
