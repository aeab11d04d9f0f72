import { isToday, isYesterday } from 'date-fns'
import { dateTimePresets } from '../intl/dateTimePresets'

export type TimeStyle = 'short' | 'medium'

interface TimeLabelOptions {
  locale?: string
  /** Stands for the date of the day before today; without it the date shows. */
  yesterdayText?: string
  /** Adds the time to dates too. */
  timeStyle?: TimeStyle
}

/** Writes the time of a chart's entry, whose `x` is in seconds: today as a time, and earlier as a day. */
export const formatTimeLabel = ({ locale, yesterdayText, timeStyle }: TimeLabelOptions) => {
  const language = locale || undefined
  const formatTime = dateTimePresets[timeStyle === 'medium' ? 'TIME_WITH_SECONDS' : 'TIME_SIMPLE'](language)
  const formatDate = dateTimePresets.DATE_MED(language)
  return (entry?: { x: number }) => {
    if (!entry) return ''
    const date = new Date(entry.x * 1000)
    if (isToday(date)) return formatTime(date)
    const day = yesterdayText && isYesterday(date) ? yesterdayText : formatDate(date)
    return timeStyle ? `${day}, ${formatTime(date)}` : day
  }
}
