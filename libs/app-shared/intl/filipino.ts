import type { FormatDistanceToken, Locale } from 'date-fns'
import { enUS } from 'date-fns/locale/en-US'

const UNITS: Readonly<Record<string, string>> = {
  Seconds: 'segundo',
  Minutes: 'minuto',
  Hours: 'oras',
  Days: 'araw',
  Weeks: 'linggo',
  Months: 'buwan',
  Years: 'taon',
}

const LIMITS: Readonly<Record<string, string>> = {
  lessThan: 'wala pang ',
  about: 'mga ',
  over: 'mahigit ',
  almost: 'halos ',
}

/** Words as "aboutXHours" asks for them. */
const formatDistance = (token: FormatDistanceToken, count: number) => {
  if (token === 'halfAMinute') return 'kalahating minuto'
  const [limit = '', unit = ''] = token.split(/x/i)
  return `${LIMITS[limit] ?? ''}${count} ${UNITS[unit]}`
}

/** The date library doesn’t know the language, of which the app needs time spans alone. */
export const fil: Locale = { ...enUS, code: 'fil', formatDistance }
