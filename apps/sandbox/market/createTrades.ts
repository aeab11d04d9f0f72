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

  function create(pair: Pair, time: number, id: number): Omit<Trade, 'amount'> {
    const side = chance(seeds.get(pair) ?? seed, id * 2) < 0.5 ? 'sell' : 'buy'
    const { bid, ask } = prices.best(pair, time)
    return { id, time, price: side === 'buy' ? ask : bid, side }
  }

  function amountOf(pair: Pair, { id, time }: Pick<Trade, 'id' | 'time'>): number {
    const usual = (pair.turnover * pair.pace) / DAY / prices.usd(pair.base, time)
    // Most trades are small and a few are large.
    const amount = usual * 0.22 * Math.exp(4 * chance(seeds.get(pair) ?? seed, id * 2 + 1) ** 2)
    return Math.max(1e-8, Number(amount.toFixed(8)))
  }

  function ofSlice(pair: Pair, slice: number) {
    const own = seeds.get(pair) ?? seed
    return create(pair, (slice + chance(own, -1 - slice)) * pair.pace, slice * 2)
  }

  function last(pair: Pair, time: number) {
    const slice = Math.floor(time / pair.pace)
    const newest = ofSlice(pair, slice)
    const trade = newest.time <= time ? newest : ofSlice(pair, slice - 1)
    // A price that was set by hand shows at once, also in markets that seldom trade.
    const set = Math.max(0, ...prices.timesSet(pair).filter(from => from <= time))
    return set > trade.time ? create(pair, set, trade.id + 1) : trade
  }

  return {
    last,
    /** The newest trades, oldest first. */
    recent(pair: Pair, time: number, count: number): Trade[] {
      const newest = last(pair, time)
      const slice = Math.floor((newest.id - 1) / 2)
      const earlier = Array.from({ length: count - 1 }, (_, n) => ofSlice(pair, slice - count + 2 + n))
      return [...earlier, newest].map(trade => ({ ...trade, amount: amountOf(pair, trade) }))
    },
    /** Where the price was at two moments, and how far all trades in between have taken it. */
    follow(pair: Pair, from: number, until: number) {
      const [first, newest] = [last(pair, from), last(pair, until)]
      const set = prices.timesSet(pair).filter(time => time > from && time <= until)
      const known = [first, newest, ...set.map(time => last(pair, time))].map(({ price }) => price)
      let [high, low] = [Math.max(...known), Math.min(...known)]
      // There may be thousands. The middle one of each run tells whether others of it can lie beyond the peaks so far.
      const runs = [[Math.ceil(first.id / 2), Math.floor(newest.id / 2)] as const]
      for (const [start, end] of runs) {
        if (start > end) continue
        const middle = Math.floor((start + end) / 2)
        const { price } = ofSlice(pair, middle)
        if (price > high) high = price
        if (price < low) low = price
        const reach = price * (pair.spread + prices.reach(pair, ((end - start) / 2) * pair.pace))
        if (price + reach > high || price - reach < low) runs.push([start, middle - 1], [middle + 1, end])
      }
      const average = prices.round(pair, (high + low + newest.price) / 3)
      return { open: first.price, high, low, close: newest.price, average }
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
