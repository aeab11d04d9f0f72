import type { OhlcSummary } from '@veltra/market-data/assetPairDetails/state'
import type { FuturesCandle } from '../api/FuturesApiService'

/** The range of the candles, and what was traded on an average day. */
export const getOHLCSummary = (candles: readonly FuturesCandle[], days = 1): OhlcSummary => {
  if (candles.length === 0) return {}
  return {
    high: Math.max(...candles.map(({ high }) => Number(high))),
    low: Math.min(...candles.map(({ low }) => Number(low))),
    volume: candles.reduce((sum, { volume = 0 }) => sum + Number(volume), 0) / days,
  }
}
