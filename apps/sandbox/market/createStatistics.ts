import type { ListedAsset } from './assets'
import type { Prices } from './createPrices'
import type { Trades } from './createTrades'
import { chance, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const MINUTE = 60
const HOUR = 3600
const DAY = 86_400
const DAY_IN_MINUTES = 1440
/** Seconds from one look at the prices around a peak to the next. */
const GLANCE = 5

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

type Range = { minute: number; seenUntil: number; high: number; low: number }

/** What a market has done over a time: its day, its volumes and its candles. */
export function createStatistics(seed: number, prices: Prices, trades: Trades) {
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, `${pair.name} volume`)]))
  const ranges = new Map<Pair, Range>()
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

  /** Looks at the prices between two moments. */
  function widen(range: Range, pair: Pair, from: number, until: number): void {
    for (let time = from; time <= until; time += GLANCE) {
      const price = prices.middle(pair, time)
      if (price > range.high) range.high = price
      if (price < range.low) range.low = price
    }
  }

  /** The highest and lowest prices of the 24 hours up to a full minute, or of those since a later time. */
  function findRange(pair: Pair, minute: number, since = 0): Range {
    const end = minute * MINUTE
    const range = { minute, seenUntil: end, high: 0, low: Infinity }
    const minutes = Math.min(DAY_IN_MINUTES, Math.floor((end - since) / MINUTE))
    const quotePrices = pastDay(pair.quote, minute).slice(-1 - minutes)
    const basePrices = pastDay(pair.base, minute).slice(-1 - minutes)
    const path = basePrices.map((basePrice, index) => {
      const price = basePrice / (quotePrices[index] ?? 1)
      if (price > range.high) range.high = price
      if (price < range.low) range.low = price
      return price
    })
    // The peaks lie between full minutes, but close to the highest and lowest of them.
    const near = (range.high - range.low) * 0.02
    path.forEach((price, index) => {
      if (price < range.high - near && price > range.low + near) return
      const time = end - (minutes - index) * MINUTE
      widen(range, pair, Math.max(since, time - MINUTE / 2), Math.min(end, time + MINUTE / 2))
    })
    return range
  }

  /** The highest and lowest prices of the last 24 hours. */
  function dayRange(pair: Pair, time: number): Range {
    const minute = Math.floor(time / MINUTE)
    const known = ranges.get(pair)
    const range = known?.minute === minute ? known : findRange(pair, minute)
    widen(range, pair, range.seenUntil, time)
    range.seenUntil = Math.max(range.seenUntil, Math.floor(time / GLANCE) * GLANCE)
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

  /** A candle between two moments. It looks at the same prices on its way however far it has come. */
  function draw(pair: Pair, start: number, end: number, step: number): Candle {
    const count = Math.ceil((end - start) / step)
    const path = Array.from({ length: count + 1 }, (_, n) =>
      prices.middle(pair, Math.min(end, start + n * step)),
    )
    const dollars = pair.turnover * ((end - start) / DAY) * (0.5 + chance(seeds.get(pair) ?? seed, start))
    return {
      time: start,
      open: path[0] ?? 0,
      high: Math.max(...path),
      low: Math.min(...path),
      close: path.at(-1) ?? 0,
      volume: dollars / prices.usd(pair.base, start),
      average: path.reduce((sum, price) => sum + price, 0) / path.length,
      trades: (end - start) / pair.pace,
    }
  }

  /** Longer candles are made of hours, so that a week agrees with its days. */
  function drawLong(pair: Pair, start: number, end: number): Candle {
    const whole = draw(pair, start, Math.min(end, start + HOUR), HOUR / 4)
    let hours = 1
    for (let from = start + HOUR; from < end; from += HOUR) {
      const part = draw(pair, from, Math.min(end, from + HOUR), HOUR / 4)
      whole.high = Math.max(whole.high, part.high)
      whole.low = Math.min(whole.low, part.low)
      whole.close = part.close
      whole.volume += part.volume
      whole.trades += part.trades
      whole.average += (part.average - whole.average) / ++hours
    }
    return whole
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
        high: Math.max(last, prices.round(pair, range.high * (1 + pair.spread / 2))),
        low: Math.min(last, prices.round(pair, range.low * (1 - pair.spread / 2))),
        change: Number((last - open).toFixed(pair.decimals)),
        changePercent: Number(((last / open - 1) * 100).toFixed(2)),
        volume: Number((turnover(pair, time, DAY) / basePrice).toFixed(8)),
        average: prices.round(pair, (range.high + range.low + last) / 3),
      }
    },
    /** The newest candles, oldest first; the last one is still open. */
    candles(pair: Pair, time: number, seconds: number, count: number): Candle[] {
      const current = Math.floor(time / seconds) * seconds
      return Array.from({ length: count }, (_, n) => {
        const start = current - (count - 1 - n) * seconds
        const end = Math.min(start + seconds, time)
        const candle = seconds > HOUR ? drawLong(pair, start, end) : draw(pair, start, end, seconds / 8)
        if (seconds > HOUR && start === current) {
          // It is seen beside the day's highest and lowest prices.
          const range = findRange(pair, Math.floor(time / MINUTE), start)
          widen(range, pair, range.seenUntil, time)
          candle.high = Math.max(candle.high, range.high * (1 + pair.spread / 2))
          candle.low = Math.min(candle.low, range.low * (1 - pair.spread / 2))
        }
        return {
          ...candle,
          open: prices.round(pair, candle.open),
          high: prices.round(pair, candle.high),
          low: prices.round(pair, candle.low),
          close: prices.round(pair, candle.close),
          volume: Number(candle.volume.toFixed(8)),
          average: prices.round(pair, candle.average),
          trades: Math.ceil(candle.trades),
        }
      })
    },
  }
}
