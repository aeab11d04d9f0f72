import { ASSETS } from './assets'
import { createFutures } from './createFutures'
import { createOrderBook } from './createOrderBook'
import { createPrices } from './createPrices'
import { createStatistics } from './createStatistics'
import { createTrades } from './createTrades'
import { PAIRS } from './pairs'

const pairsByName = new Map(
  PAIRS.flatMap(pair => [pair.name, pair.symbol].map(name => [name, pair] as const)),
)

export type Market = ReturnType<typeof createMarket>

/**
 * The simulated markets. Everything is computed from the time asked for, in seconds since the epoch: nothing runs
 * while nobody looks, and the same seed and time give the same answer.
 */
export function createMarket(seed: number, isThin = () => false) {
  const prices = createPrices(seed)
  const trades = createTrades(seed, prices)
  const statistics = createStatistics(seed, prices, trades)
  return {
    assets: ASSETS,
    pairs: PAIRS,
    /** Takes a pair's id or its symbol. */
    findPair: (name: string) => pairsByName.get(name),
    findAsset: (code: unknown) => ASSETS.find(asset => asset.code === code),
    prices,
    trades,
    ...statistics,
    orderBook: createOrderBook(seed, prices, isThin),
    futures: createFutures(seed, prices, statistics.turnover),
  }
}
