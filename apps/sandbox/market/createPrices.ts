import { ASSETS, type ListedAsset } from './assets'
import { createPath, seedOf } from './noise'
import type { Pair } from './pairs'

const DAY = 86_400
const MARKET_VOLATILITY = 0.022

type Jump = { from: number; factor: number }

export type Prices = ReturnType<typeof createPrices>

/** What everything is worth at a time. Cross rates agree, since a pair's price is the ratio of its assets' prices. */
export function createPrices(seed: number) {
  const marketPath = createPath(seedOf(seed, 'market'), MARKET_VOLATILITY)
  const paths = new Map(ASSETS.map(asset => [asset, createPath(seedOf(seed, asset.code), asset.mood.own)]))
  const jumps = new Map<ListedAsset, Jump[]>()

  /** An asset's price in US dollars. */
  function usd(asset: ListedAsset, time: number): number {
    const { beta, own } = asset.mood
    const drift = (beta && beta * marketPath(time)) + (own && (paths.get(asset)?.(time) ?? 0))
    let price = asset.usd * Math.exp(drift)
    for (const jump of jumps.get(asset) ?? []) if (jump.from <= time) price *= jump.factor
    return price
  }

  const middle = (pair: Pair, time: number) => usd(pair.base, time) / usd(pair.quote, time)

  const round = ({ decimals }: Pair, price: number) => Math.round(price * 10 ** decimals) / 10 ** decimals

  return {
    usd,
    middle,
    round,
    best(pair: Pair, time: number) {
      const price = middle(pair, time)
      const tick = 10 ** -pair.decimals
      const bid = Math.max(tick, Math.floor((price * (1 - pair.spread / 2)) / tick) * tick)
      const ask = bid + Math.max(1, Math.round((price * pair.spread) / tick)) * tick
      return { bid: round(pair, bid), ask: round(pair, ask) }
    },
    /** How far a pair's price gets from where it is within some seconds, as a part of it, unless it is moved by hand. */
    reach({ base: { mood }, quote: { mood: other } }: Pair, seconds: number): number {
      const daily = MARKET_VOLATILITY * Math.abs(mood.beta - other.beta) + mood.own + other.own
      return 3 * daily * Math.sqrt(seconds / DAY)
    },
    /** Moves a pair to a price from a time on, and with its asset all other markets of that asset. */
    set(pair: Pair, price: number, time: number): void {
      const change = price / middle(pair, time)
      const [asset, factor] = pair.base.code === 'USD' ? [pair.quote, 1 / change] : [pair.base, change]
      jumps.set(asset, [...(jumps.get(asset) ?? []), { from: time, factor }])
    },
    /** When a pair was moved by hand. */
    timesSet: ({ base, quote }: Pair): number[] =>
      [base, quote].flatMap(asset => jumps.get(asset) ?? []).map(({ from }) => from),
  }
}
