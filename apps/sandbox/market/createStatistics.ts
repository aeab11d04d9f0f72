import type { ListedAsset } from './assets'
import type { Prices } from './createPrices'
import type { Trades } from './createTrades'
import { chance, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const MINUTE = 60
const HOUR = 3600
const DAY = 86_400
const DAY_IN_MINUTES = 1440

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

/** What a market has done over a time: its day, its volumes and its candles. */
export function createStatistics(seed: number, prices: Prices, trades: Trades) {
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, `${pair.name} volume`)]))
  const ranges = new Map<Pair, { minute: number; high: number; low: number }>()
  const pastDays = new Map<ListedAsset, { minute: number; prices: Float64Array }>()

  /** An asset's prices at the full minutes of the last 24 hours. */
  function pastDay(asset: ListedAsset, minute: number): Float64Array {
    const day = pastDays.get(asset) ?? { minute: 0, prices: new Float64Array(DAY_IN_MINUTES + 1) }
    if (day.minute === minute) return day.prices
    const { length } = day.prices
    const missing = minute > day.minute ? Math.min(minute - day.minute, length) : length
    day.prices.copyWithin(0, missing)
    for (let back = missing - 1; back >= 0; back--) {
      day.prices[DAY_IN_MINUTES - back] = prices.usd(asset, (minute - back) * MINUTE)
    }
    day.minute = minute
    pastDays.set(asset, day)
    return day.prices
  }

  /** The highest and lowest prices of the last 24 hours, looked at once a minute. */
  function dayRange(pair: Pair, time: number) {
    const minute = Math.floor(time / MINUTE)
    const known = ranges.get(pair)
    if (known?.minute === minute) return known
    const range = { minute, high: 0, low: Infinity }
    const quotePrices = pastDay(pair.quote, minute)
    pastDay(pair.base, minute).forEach((basePrice, index) => {
      const price = basePrice / (quotePrices[index] ?? 1)
      if (price > range.high) range.high = price
      if (price < range.low) range.low = price
    })
    ranges.set(pair, range)
    return range
  }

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

  return {
    turnover,
    ticker(pair: Pair, time: number) {
      const { bid, ask } = prices.best(pair, time)
      const last = trades.last(pair, time).price
      const range = dayRange(pair, time)
      const basePrice = prices.usd(pair.base, time)
      const open = prices.round(pair, prices.middle(pair, time - DAY))
      return {
        bid,
        ask,
        last,
        high: Math.max(last, prices.round(pair, range.high)),
        low: Math.min(last, prices.round(pair, range.low)),
        change: Number((last - open).toFixed(pair.decimals)),
        changePercent: Number(((last / open - 1) * 100).toFixed(2)),
        volume: Number((turnover(pair, time, DAY) / basePrice).toFixed(8)),
        average: prices.round(pair, (range.high + range.low + last) / 3),
      }
    },
    /** The newest candles, oldest first; the last one is still open. */
    candles(pair: Pair, time: number, seconds: number, count: number): Candle[] {
      const own = seeds.get(pair) ?? seed
      const current = Math.floor(time / seconds) * seconds
      return Array.from({ length: count }, (_, n) => {
        const start = current - (count - 1 - n) * seconds
        const end = Math.min(start + seconds, time)
        const path = Array.from({ length: 9 }, (_, k) => prices.middle(pair, start + ((end - start) * k) / 8))
        const dollars = pair.turnover * ((end - start) / DAY) * (0.5 + chance(own, start))
        return {
          time: start,
          open: prices.round(pair, path[0] ?? 0),
          high: prices.round(pair, Math.max(...path)),
          low: prices.round(pair, Math.min(...path)),
          close: prices.round(pair, path.at(-1) ?? 0),
          volume: Number((dollars / prices.usd(pair.base, start)).toFixed(8)),
          average: prices.round(pair, path.reduce((sum, price) => sum + price, 0) / path.length),
          trades: Math.ceil((end - start) / pair.pace),
        }
      })
    },
  }
}
