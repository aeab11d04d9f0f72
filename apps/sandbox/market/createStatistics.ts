import type { Prices } from './createPrices'
import type { Trades } from './createTrades'
import { chance, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const HOUR = 3600
const DAY = 86_400

export type Candle = {
  time: number
  open: number
  high: number
  low: number
  close: number
  volume: number
  average: number
  trades: number
}

/** What a market has done over a time: its day, its volumes and its candles. All prices are those of its trades. */
export function createStatistics(seed: number, prices: Prices, trades: Trades) {
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, `${pair.name} volume`)]))

  /** How busy a pair is around a moment, 1 on average. */
  function activity(pair: Pair, time: number): number {
    const hour = Math.floor(time / HOUR)
    const own = seeds.get(pair) ?? seed
    const from = chance(own, hour)
    return 0.6 + 0.8 * (from + (chance(own, hour + 1) - from) * (time / HOUR - hour))
  }

  /** US dollars that a pair has traded in the given seconds before a time. */
  function turnover(pair: Pair, time: number, seconds: number): number {
    const samples = Array.from({ length: 8 }, (_, n) => activity(pair, time - (seconds * n) / 8))
    return (samples.reduce((sum, part) => sum + part, 0) / 8) * pair.turnover * (seconds / DAY)
  }

  /** What was traded between two moments. Longer times are made of hours, so that a week agrees with its days. */
  function volumeOf(pair: Pair, start: number, end: number): number {
    let volume = 0
    for (let from = start; from < end; from += HOUR) {
      const dollars = pair.turnover * (Math.min(HOUR, end - from) / DAY)
      volume += (dollars * (0.5 + chance(seeds.get(pair) ?? seed, from))) / prices.usd(pair.base, from)
    }
    return Number(volume.toFixed(8))
  }

  return {
    turnover,
    ticker(pair: Pair, time: number) {
      const { open, close: last, ...day } = trades.follow(pair, time - DAY, time)
      return {
        ...prices.best(pair, time),
        ...day,
        last,
        change: prices.round(pair, last - open),
        changePercent: Number(((last / open - 1) * 100).toFixed(2)),
        volume: Number((turnover(pair, time, DAY) / prices.usd(pair.base, time)).toFixed(8)),
      }
    },
    /** The newest candles, oldest first; the last one is still open. */
    candles(pair: Pair, time: number, seconds: number, count: number): Candle[] {
      const current = Math.floor(time / seconds) * seconds
      return Array.from({ length: count }, (_, n) => {
        const start = current - (count - 1 - n) * seconds
        const end = Math.min(start + seconds, time)
        return {
          time: start,
          ...trades.follow(pair, start, end),
          volume: volumeOf(pair, start, end),
          trades: Math.ceil((end - start) / pair.pace),
        }
      })
    },
  }
}
