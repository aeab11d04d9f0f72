import type { Prices } from './createPrices'
import { chance, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const DAY = 86_400

export type Trade = { id: number; time: number; price: number; amount: number; side: 'buy' | 'sell' }

export type Trades = ReturnType<typeof createTrades>

/** The public trades: one at an uneven moment in each slice of time, whose length is the pair's pace. */
export function createTrades(seed: number, prices: Prices) {
  const seeds = new Map(PAIRS.map(pair => [pair, seedOf(seed, `${pair.name} trades`)]))
  const ofAccounts = new Map<Pair, Trade[]>()

  function create(pair: Pair, time: number, id: number): Trade {
    const own = seeds.get(pair) ?? seed
    const side = chance(own, id * 2) < 0.5 ? 'sell' : 'buy'
    const { bid, ask } = prices.best(pair, time)
    const usual = (pair.turnover * pair.pace) / DAY / prices.usd(pair.base, time)
    // Most trades are small and a few are large.
    const amount = usual * 0.22 * Math.exp(4 * chance(own, id * 2 + 1) ** 2)
    return {
      id,
      time,
      price: side === 'buy' ? ask : bid,
      amount: Math.max(1e-8, Number(amount.toFixed(8))),
      side,
    }
  }

  function ofSlice(pair: Pair, slice: number): Trade {
    const own = seeds.get(pair) ?? seed
    return create(pair, (slice + chance(own, -1 - slice)) * pair.pace, slice * 2)
  }

  function last(pair: Pair, time: number): Trade {
    const slice = Math.floor(time / pair.pace)
    const newest = ofSlice(pair, slice)
    const trade = newest.time <= time ? newest : ofSlice(pair, slice - 1)
    // A price that was set by hand shows at once, also in markets that seldom trade.
    const set = prices.lastSet(pair)
    return set > trade.time && set <= time ? create(pair, set, trade.id + 1) : trade
  }

  return {
    last,
    /** The newest trades, oldest first. */
    recent(pair: Pair, time: number, count: number): Trade[] {
      const newest = last(pair, time)
      const slice = Math.floor((newest.id - 1) / 2)
      const earlier = Array.from({ length: count - 1 }, (_, n) => ofSlice(pair, slice - count + 2 + n))
      return [...earlier, newest]
    },
    /** Tells everybody what an account has traded. Prices and matching don't follow it. */
    publish(pair: Pair, trade: Omit<Trade, 'id'>): void {
      const published = ofAccounts.get(pair) ?? []
      // The market's own trades count upwards.
      ofAccounts.set(pair, [...published, { ...trade, id: -1 - published.length }])
    },
    published: (pair: Pair): readonly Trade[] => ofAccounts.get(pair) ?? [],
  }
}
