import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { Market } from '../market/createMarket'
import type { Pair } from '../market/pairs'

const MONTH = 30 * 86_400

/** US dollars traded over 30 days, then what takers and makers pay in per cent. */
const TIERS = [
  { volume: 0, taker: 0.4, maker: 0.25 },
  { volume: 50_000, taker: 0.24, maker: 0.14 },
  { volume: 250_000, taker: 0.2, maker: 0.08 },
  { volume: 10_000_000, taker: 0.1, maker: 0 },
]
/** For what hardly moves: currencies and the coins that follow them. */
const STABLE_TIERS = [
  { volume: 0, taker: 0.2, maker: 0.2 },
  { volume: 50_000, taker: 0.16, maker: 0.14 },
  { volume: 250_000, taker: 0.08, maker: 0.06 },
  { volume: 10_000_000, taker: 0.02, maker: 0 },
]

export const feeTiersOf = ({ base }: Pair) => (base.mood.beta === 0 ? STABLE_TIERS : TIERS)

/** What the account has traded in the last 30 days, in US dollars. */
export function tradedVolume({ fills }: Books, market: Market, time: number): NumberValue {
  return fills
    .filter(fill => fill.time > time - MONTH)
    .reduce((sum, fill) => {
      const quote = market.findPair(fill.pair)?.quote
      return quote ? sum.add(new NumberValue(fill.cost).multiply(market.prices.usd(quote, time))) : sum
    }, new NumberValue(0))
}

export function feeTierOf(pair: Pair, volume: NumberValue) {
  const tiers = feeTiersOf(pair)
  const index = tiers.findLastIndex(tier => volume.gte(tier.volume))
  return { tier: tiers[index] ?? tiers[0]!, next: tiers[index + 1] }
}
