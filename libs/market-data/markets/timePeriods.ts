/** The periods over which markets are compared. */
export const TIME_PERIODS = [
  '1h',
  '6h',
  '24h',
  '3d',
  '1w',
  '1m',
  '3m',
  '6m',
  'ytd',
  '1y',
  '2y',
  '5y',
] as const

export type TimePeriod = (typeof TIME_PERIODS)[number]

const HOUR = 3600
const DAY = 24 * HOUR
const YEAR = 365 * DAY

/** A month has 30 days and a year 365. What "ytd" shows is cut out of five years. */
export const TIME_PERIOD_TO_SECONDS: Readonly<Record<TimePeriod, number>> = {
  '1h': HOUR,
  '6h': 6 * HOUR,
  '24h': DAY,
  '3d': 3 * DAY,
  '1w': 7 * DAY,
  '1m': 30 * DAY,
  '3m': 90 * DAY,
  '6m': 180 * DAY,
  ytd: 5 * YEAR,
  '1y': YEAR,
  '2y': 2 * YEAR,
  '5y': 5 * YEAR,
}

export const TIME_PERIOD_TO_MINUTES = Object.fromEntries(
  TIME_PERIODS.map(period => [period, TIME_PERIOD_TO_SECONDS[period] / 60]),
) as Readonly<Record<TimePeriod, number>>

/** The period that a chart's time frame shows. */
export const TIME_FRAME_TO_TIME_PERIOD = {
  '24H': '24h',
  '1W': '1w',
  '1M': '1m',
  '3M': '3m',
  '6M': '6m',
  '1Y': '1y',
  '5Y': '5y',
  ALL: '5y',
} as const satisfies Readonly<Record<string, TimePeriod>>
