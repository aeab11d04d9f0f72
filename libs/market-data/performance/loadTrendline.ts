import { getExchangeTime } from '@veltra/api/exchangeTime'
import { getPairTickHistory } from '@veltra/api/operations/markets'
import { hours } from '@veltra/app-shared/utils/time'
import { getMarkCandles } from '../futuresRequests'
import type { TimePeriod } from '../markets/timePeriods'
import type { MarketPeriod } from './market'

const FIVE_YEARS = { interval: 10_080, count: 261 }

/** Minutes between two prices of a pair, and how many there are. */
const QUERIES: Readonly<Record<TimePeriod, { interval: number; count: number }>> = {
  '1h': { interval: 1, count: 60 },
  '6h': { interval: 5, count: 72 },
  '24h': { interval: 15, count: 96 },
  '3d': { interval: 60, count: 72 },
  '1w': { interval: 240, count: 42 },
  '1m': { interval: 1440, count: 30 },
  '3m': { interval: 1440, count: 90 },
  '6m': { interval: 1440, count: 180 },
  '1y': { interval: 1440, count: 365 },
  '2y': { interval: 10_080, count: 104 },
  '5y': FIVE_YEARS,
  ytd: FIVE_YEARS,
}

const loadPair = async (pair: string, period: TimePeriod) => {
  const query = QUERIES[period]
  const { data } = await getPairTickHistory({ path: { pair }, query })
  return data.result?.data?.slice(-query.count)
}

/** The closing prices of a market, oldest first. Futures show their last day, whatever the period. */
export const loadTrendline = async ({ base = '', quote = '', futuresSymbol, period }: MarketPeriod) => {
  const candles = futuresSymbol
    ? await getMarkCandles(futuresSymbol, Math.floor((getExchangeTime() - hours(24)) / 1000))
    : await loadPair(base + quote, period)
  if (!candles) throw new Error('The answer holds no prices')
  return candles.map(({ close }) => Number(close))
}
