import { ASSETS, type ListedAsset } from './assets'
import { chance, createPath, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const MINUTE = 60
const DAY = 86_400
const MARKET_VOLATILITY = 0.022

export type Trade = { id: number; time: number; price: number; amount: number; side: 'buy' | 'sell' }

export type Ticker = {
  bid: number
  bidAmount: number
  ask: number
  askAmount: number
  last: number
  high: number
  low: number
  /** The price 24 hours ago. */
  open: number
  volume: number
  average: number
}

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

type Jump = { from: number; factor: number }

export type Market = ReturnType<typeof createMarket>

/**
 * The simulated exchange. Everything is computed from the time asked for, in seconds since the epoch: nothing runs
 * while nobody looks, and cross rates agree because every pair is the ratio of its assets' prices in US dollars.
 */
export function createMarket(seed: number) {
  const marketPath = createPath(seedOf(seed, 'market'), MARKET_VOLATILITY)
  const paths = new Map(ASSETS.map(asset => [asset, createPath(seedOf(seed, asset.code), asset.mood.own)]))
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, pair.name)]))
  const jumps = new Map<ListedAsset, Jump[]>()
  const ranges = new Map<Pair, { minute: number; high: number; low: number }>()
  const minutes = new Map<ListedAsset, Map<number, number>>()

  const seedFor = (pair: Pair) => seeds.get(pair) ?? seed

  /** An asset's price in US dollars. */
  function usdPrice(asset: ListedAsset, time: number): number {
    if (asset.code === 'USD') return 1
    const drift = asset.mood.beta * (asset.mood.beta && marketPath(time)) + (paths.get(asset)?.(time) ?? 0)
    let price = asset.usd * Math.exp(drift)
    for (const jump of jumps.get(asset) ?? []) if (jump.from <= time) price *= jump.factor
    return price
  }

  const middle = (pair: Pair, time: number) => usdPrice(pair.base, time) / usdPrice(pair.quote, time)

  const round = (pair: Pair, price: number) => Number(price.toFixed(pair.decimals))

  function bestPrices(pair: Pair, time: number) {
    const price = middle(pair, time)
    const tick = 10 ** -pair.decimals
    const bid = Math.max(tick, Math.floor((price * (1 - pair.spread / 2)) / tick) * tick)
    const ask = bid + Math.max(1, Math.round((price * pair.spread) / tick)) * tick
    return { bid: round(pair, bid), ask: round(pair, ask) }
  }

  /** Trades come at uneven moments, one in each slice of the pair's pace. */
  function tradeOfSlice(pair: Pair, slice: number): Trade {
    const own = seedFor(pair)
    const time = (slice + chance(own, slice * 4)) * pair.pace
    return tradeAt(pair, time, slice * 2, chance(own, slice * 4 + 1), chance(own, slice * 4 + 2))
  }

  function tradeAt(pair: Pair, time: number, id: number, sideChance: number, sizeChance: number): Trade {
    const side = sideChance < 0.5 ? 'sell' : 'buy'
    const { bid, ask } = bestPrices(pair, time)
    const usual = (pair.turnover * pair.pace) / DAY / usdPrice(pair.base, time)
    // Most trades are small and a few are large, 1 on average.
    const size = usual * 0.22 * Math.exp(4 * sizeChance ** 2 - 0.2)
    return {
      id,
      time,
      price: side === 'buy' ? ask : bid,
      amount: Math.max(1e-8, Number(size.toFixed(8))),
      side,
    }
  }

  function lastTrade(pair: Pair, time: number): Trade {
    const slice = Math.floor(time / pair.pace)
    const newest = tradeOfSlice(pair, slice)
    const trade = newest.time <= time ? newest : tradeOfSlice(pair, slice - 1)
    const jumped = Math.max(0, ...[pair.base, pair.quote].flatMap(it => jumps.get(it)?.at(-1)?.from ?? []))
    // A price that was set by hand shows at once, also in markets that seldom trade.
    return jumped > trade.time && jumped <= time ? tradeAt(pair, jumped, trade.id + 1, 0, 0) : trade
  }

  /** The newest trades, oldest first. */
  function recentTrades(pair: Pair, time: number, count: number): Trade[] {
    const last = lastTrade(pair, time)
    const slice = Math.floor(last.id / 2)
    const earlier = Array.from({ length: count - 1 }, (_, n) => tradeOfSlice(pair, slice - count + 1 + n))
    return [...earlier, last]
  }

  function minutePrice(asset: ListedAsset, minute: number): number {
    let known = minutes.get(asset)
    if (!known) minutes.set(asset, (known = new Map()))
    let price = known.get(minute)
    if (price === undefined) {
      price = usdPrice(asset, minute * MINUTE)
      known.set(minute, price)
      known.delete(minute - 1441)
    }
    return price
  }

  /** The highest and lowest prices of the last 24 hours, looked at once a minute. */
  function dayRange(pair: Pair, time: number) {
    const minute = Math.floor(time / MINUTE)
    const known = ranges.get(pair)
    if (known?.minute === minute) return known
    const range = { minute, high: 0, low: Infinity }
    for (let at = minute - 1440; at <= minute; at++) {
      const price = minutePrice(pair.base, at) / minutePrice(pair.quote, at)
      if (price > range.high) range.high = price
      if (price < range.low) range.low = price
    }
    ranges.set(pair, range)
    return range
  }

  /** The part of its usual volume that a pair trades around a moment. */
  function activity(pair: Pair, time: number): number {
    const hour = time / 3600
    const at = Math.floor(hour)
    const own = seedFor(pair)
    const from = chance(own, -at)
    return 0.6 + 0.8 * (from + (chance(own, -at - 1) - from) * (hour - at))
  }

  function volumeOfDay(pair: Pair, time: number): number {
    let sum = 0
    for (let hour = 0; hour < 24; hour += 4) sum += activity(pair, time - hour * 3600)
    return ((sum / 6) * pair.turnover) / usdPrice(pair.base, time)
  }

  function ticker(pair: Pair, time: number): Ticker {
    const { bid, ask } = bestPrices(pair, time)
    const last = lastTrade(pair, time).price
    const range = dayRange(pair, time)
    const usual = (pair.turnover * 0.0002) / usdPrice(pair.base, time)
    const own = seedFor(pair)
    const beat = Math.floor(time)
    return {
      bid,
      bidAmount: Number((usual * (0.2 + 2 * chance(own, beat * 2))).toFixed(8)),
      ask,
      askAmount: Number((usual * (0.2 + 2 * chance(own, beat * 2 + 1))).toFixed(8)),
      last,
      high: Math.max(last, round(pair, range.high)),
      low: Math.min(last, round(pair, range.low)),
      open: round(pair, middle(pair, time - DAY)),
      volume: Number(volumeOfDay(pair, time).toFixed(8)),
      average: round(pair, (range.high + range.low + last) / 3),
    }
  }

  /** The newest candles, oldest first; the last one is still open. */
  function candles(pair: Pair, time: number, seconds: number, count: number): Candle[] {
    const own = seedFor(pair)
    const current = Math.floor(time / seconds) * seconds
    return Array.from({ length: count }, (_, n) => {
      const start = current - (count - 1 - n) * seconds
      const end = Math.min(start + seconds, time)
      const prices = Array.from({ length: 9 }, (_, k) => middle(pair, start + ((end - start) * k) / 8))
      const [open = 0] = prices
      const close = prices.at(-1) ?? open
      const average = prices.reduce((sum, price) => sum + price, 0) / prices.length
      const share = ((end - start) / DAY) * (0.5 + chance(own, start))
      return {
        time: start,
        open: round(pair, open),
        high: round(pair, Math.max(...prices)),
        low: round(pair, Math.min(...prices)),
        close: round(pair, close),
        volume: Number(((pair.turnover * share) / usdPrice(pair.base, start)).toFixed(8)),
        average: round(pair, average),
        trades: Math.round((DAY * share) / pair.pace),
      }
    })
  }

  /** Moves a pair to a price from now on, and with its base asset all other markets of that asset. */
  function setPrice(pair: Pair, price: number, time: number): void {
    const moved = jumps.get(pair.base) ?? []
    jumps.set(pair.base, [...moved, { from: time, factor: price / middle(pair, time) }])
  }

  return {
    pairs: PAIRS,
    assets: ASSETS,
    usdPrice,
    middle,
    ticker,
    lastTrade,
    recentTrades,
    candles,
    setPrice,
  }
}
