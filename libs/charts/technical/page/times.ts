import { TickMarkType, type Time } from 'lightweight-charts'
import type { Market } from './Market'

const DAY = 1440

const HOUR = 3600
const MINUTE = 60

/** Tells the seconds by which the clocks of a time zone are ahead at a time. They change on the hour. */
const createOffsets = (timeZone: string) => {
  const formatter = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' })
  const known = new Map<number, number>()
  const read = (hour: number) => {
    const parts = formatter.formatToParts(new Date(hour * HOUR * 1000))
    const name = parts.find(({ type }) => type === 'timeZoneName')?.value ?? ''
    const [, sign, hours, minutes = '0'] = /([+-])(\d+)(?::(\d+))?/.exec(name) ?? []
    const offset = hours ? (Number(hours) * 60 + Number(minutes)) * (sign === '-' ? -60 : 60) : 0
    known.set(hour, offset)
    return offset
  }
  return (time: number) => {
    const hour = Math.floor(time / HOUR)
    return known.get(hour) ?? read(hour)
  }
}

/**
 * The chart counts its days in UTC. For bars shorter than a day its times are therefore moved, so that its days begin
 * at the user's midnight; longer bars keep the exchange's days.
 */
const createMove = ({ timeZone, resolution }: Pick<Market, 'timeZone' | 'resolution'>) => {
  if (resolution >= DAY) return (time: number) => time
  const getOffset = createOffsets(timeZone)
  const length = resolution * MINUTE
  return (time: number) => {
    const before = getOffset(time - HOUR)
    const offset = getOffset(time)
    if (before <= offset || length > HOUR) return time + offset
    // In autumn an hour comes twice, and the chart needs rising times: the second one has the room of the first's last bar.
    const elapsed = time % HOUR
    return time - elapsed + before - length + (length * (elapsed + length)) / (HOUR + length)
  }
}

export const createTimes = ({
  timeZone,
  resolution,
  locale,
}: Pick<Market, 'timeZone' | 'resolution' | 'locale'>) => {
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
    /** Where the chart shows a time. */
    move: createMove({ timeZone, resolution }),
    formatTime: format(
      resolution < DAY ? { ...day, hour: '2-digit', minute: '2-digit' } : { ...day, year: 'numeric' },
    ),
    formatMark: (time: Time, type: TickMarkType) => marks[type](time),
  }
}
