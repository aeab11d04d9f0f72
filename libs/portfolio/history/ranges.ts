import { getExchangeTime } from '@veltra/api/exchangeTime'

const DAY = 86_400

const DAYS = { '24H': 1, '1W': 7, '1M': 31, '3M': 93, '6M': 186, '1Y': 365, '5Y': 1825 } as const

export type IntervalKey = keyof typeof DAYS | 'ALL'
export const DEFAULT_INTERVAL: IntervalKey = '1M'

/** No account is older. */
const OPENING_DAY = { year: 2011, month: 6, day: 28 }

const getStart = (intervalKey: string, now: number) => {
  if (intervalKey === 'ALL') {
    return new Date(OPENING_DAY.year, OPENING_DAY.month, OPENING_DAY.day).getTime() / 1000
  }
  const days = DAYS[intervalKey as keyof typeof DAYS]
  return days ? now - days * DAY : 0
}

/** The first second of a chart, a day earlier than its range, but not long before there was an account. */
export const getStartEpochForRange = (intervalKey: string, accountCreatedAt = 0) => {
  const start = getStart(intervalKey, getExchangeTime() / 1000)
  return Math.round(Math.max(start, accountCreatedAt || start) - DAY)
}
