import type { Prices } from './createPrices'
import type { createStatistics } from './createStatistics'
import { createPath, seedOf } from './noise'
import { PAIRS, type Pair } from './pairs'

const HOUR = 3600
const DAY = 86_400

/** By which the distance to the spot price changes, as a part of the price. Between two steps the order book stands. */
const STEP = 0.0003

const PERPETUALS = 'XBT ETH SOL XRP XDG ADA LINK AVAX LTC BCH DOT SUI NEAR AAVE UNI PEPE'.split(' ')
const DATED = ['XBT', 'ETH']

export type Contract = {
  /** Such as "PF_XBTUSD", or "FF_XBTUSD_270326" with the day it ends. */
  symbol: string
  pair: Pair
  /** Seconds since the epoch; perpetual contracts have none. */
  maturity?: number
}

/** The smallest size is worth some dollars: where a coin costs less than one, sizes are tens, hundreds and so on. */
export const sizeDecimalsOf = ({ pair }: Contract) => Math.min(4, Math.floor(Math.log10(pair.base.usd)))

/** How much more of it is traded than of its pair. */
export const shareOf = ({ maturity }: Contract) => (maturity ? 0.1 : 2)

/** The last Fridays of the next two quarters, at 8 o'clock UTC. */
function nextMaturities(time: number): number[] {
  const today = new Date(time * 1000)
  const firstQuarter = Math.floor(today.getUTCMonth() / 3)
  return [0, 1, 2]
    .map(quarter => {
      const lastDay = new Date(Date.UTC(today.getUTCFullYear(), (firstQuarter + quarter + 1) * 3, 0, 8))
      return lastDay.getTime() / 1000 - ((lastDay.getUTCDay() + 2) % 7) * DAY
    })
    .filter(maturity => maturity > time)
    .slice(0, 2)
}

const dateCode = (maturity: number) =>
  new Date(maturity * 1000).toISOString().slice(2, 10).replaceAll('-', '')

const usdPairs = (codes: string[]) =>
  codes.flatMap(code => PAIRS.find(pair => pair.name === `${code}USD`) ?? [])

/** Futures follow the spot price of their pair at a small distance, which the funding rate pays for. */
export function createFutures(
  seed: number,
  prices: Prices,
  turnover: ReturnType<typeof createStatistics>['turnover'],
) {
  const premiums = new Map(
    PAIRS.map(pair => [pair, createPath(seedOf(seed, `${pair.name} premium`), 0.0006)]),
  )

  function contracts(time: number): Contract[] {
    const dated = nextMaturities(time).flatMap(maturity =>
      usdPairs(DATED).map(pair => ({ symbol: `FF_${pair.name}_${dateCode(maturity)}`, pair, maturity })),
    )
    return [...usdPairs(PERPETUALS).map(pair => ({ symbol: `PF_${pair.name}`, pair })), ...dated]
  }

  function mark({ pair, maturity = 0 }: Contract, time: number): number {
    const yearsLeft = Math.max(0, maturity - time) / (365 * DAY)
    return prices.middle(pair, time) * (1 + (premiums.get(pair)?.(time) ?? 0) + 0.05 * yearsLeft)
  }

  /** What a contract's prices have on top of those of its pair. */
  function premium(contract: Contract, time: number): number {
    const spot = prices.middle(contract.pair, time)
    const step = contract.pair.base.usd * STEP
    return prices.round(contract.pair, Math.round((mark(contract, time) - spot) / step) * step)
  }

  return {
    contracts,
    mark,
    premium,
    ticker(contract: Contract, time: number) {
      const { pair, maturity } = contract
      const price = mark(contract, time)
      const { bid, ask } = prices.best(pair, time)
      const distance = premium(contract, time)
      const volume = (turnover(pair, time, DAY) * shareOf(contract)) / price
      const fundingAt = (moment: number) =>
        maturity ? 0 : Number(((premiums.get(pair)?.(moment) ?? 0) / 8).toFixed(8))
      return {
        bid: prices.round(pair, bid + distance),
        ask: prices.round(pair, ask + distance),
        last: prices.round(pair, price),
        mark: prices.round(pair, price),
        index: prices.round(pair, prices.middle(pair, time)),
        change: Number(((price / mark(contract, time - DAY) - 1) * 100).toFixed(2)),
        volume: Number(volume.toFixed(4)),
        volumeQuote: Number((volume * price).toFixed(2)),
        openInterest: Number((volume * 0.3).toFixed(4)),
        /** For this hour, as a part of the price. */
        funding: fundingAt(Math.floor(time / HOUR) * HOUR),
        /** For the next one, if it began now. */
        fundingPrediction: fundingAt(time),
        nextFunding: Math.ceil(time / HOUR) * HOUR,
      }
    },
  }
}
