import type { Prices } from './createPrices'
import { chance, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

export type Level = { price: number; amount: number }

export type OrderBook = { asks: Level[]; bids: Level[] }

/** Distance between two prices at which orders wait, as a part of the price. */
const GAP = 0.00003

/** How much farther apart the orders of a thin book lie, and which part of their size is left. */
const THIN = { gap: 40, size: 0.0005 }

/**
 * The waiting orders. They lie at fixed prices, so that a move of the market eats some and uncovers others; now and
 * then one changes its size.
 */
export function createOrderBook(seed: number, prices: Prices, isThin: () => boolean) {
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, `${pair.name} orders`)]))

  return (pair: Pair, time: number, depth: number): OrderBook => {
    const own = seeds.get(pair) ?? seed
    const tick = 10 ** -pair.decimals
    const parts = isThin() ? THIN : { gap: 1, size: 1 }
    const gap = tick * Math.max(1, Math.round(((pair.base.usd / pair.quote.usd) * GAP * parts.gap) / tick))
    const { bid, ask } = prices.best(pair, time)
    const usual = (pair.turnover * 0.0001 * parts.size) / pair.base.usd

    function levelAt(price: number, place: number, distance: number): Level {
      const lifetime = 2 + 40 * chance(own, place)
      const change = Math.floor(time / lifetime)
      const size = chance(own, place * 1009 + change)
      return { price, amount: Number((usual * (0.05 + size ** 3 * (3 + distance / 20))).toFixed(8)) }
    }

    function side(best: number, direction: 1 | -1): Level[] {
      const first = Math.round(best / gap)
      const levels = [levelAt(best, first, 0)]
      for (let distance = 1; levels.length < depth; distance++) {
        const price = prices.round(pair, (first + direction * distance) * gap)
        if (price <= 0) break
        if ((price - best) * direction > 0)
          levels.push(levelAt(price, first + direction * distance, distance))
      }
      return levels
    }

    return { asks: side(ask, 1), bids: side(bid, -1) }
  }
}
