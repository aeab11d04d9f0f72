import { TickMarkType, type Time } from 'lightweight-charts'
import type { Market } from './Market'

const DAY = 1440

/** Seconds by which the clocks of a time zone are ahead now. */
const getOffset = (timeZone: string) => {
  const now = new Date()
  const parts = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' }).formatToParts(now)
  const name = parts.find(({ type }) => type === 'timeZoneName')?.value ?? ''
  const [, sign, hours, minutes = '0'] = /([+-])(\d+)(?::(\d+))?/.exec(name) ?? []
  return hours ? (Number(hours) * 60 + Number(minutes)) * (sign === '-' ? -60 : 60) : 0
}

/**
 * The chart counts its days in UTC. For bars shorter than a day its times are therefore moved, so that its days begin
 * at the user's midnight; longer bars keep the exchange's days.
 */
export const createTimes = ({ timeZone, resolution, locale }: Market) => {
  const offset = resolution < DAY ? getOffset(timeZone) : 0
  const format = (options: Intl.DateTimeFormatOptions) => {
    const formatter = new Intl.DateTimeFormat(locale, { timeZone: 'UTC', hourCycle: 'h23', ...options })
    return (time: Time) => formatter.format(new Date(Number(time) * 1000))
  }
  const formatHour = format({ hour: '2-digit', minute: '2-digit' })
  const marks = {
    [TickMarkType.Year]: format({ year: 'numeric' }),
    [TickMarkType.Month]: format({ month: 'short' }),
    [TickMarkType.DayOfMonth]: format({ day: 'numeric' }),
    [TickMarkType.Time]: formatHour,
    [TickMarkType.TimeWithSeconds]: formatHour,
  }
  const day = { day: 'numeric', month: 'short' } as const
  return {
    offset,
    formatTime: format(
      resolution < DAY ? { ...day, hour: '2-digit', minute: '2-digit' } : { ...day, year: 'numeric' },
    ),
    formatMark: (time: Time, type: TickMarkType) => marks[type](time),
  }
}
