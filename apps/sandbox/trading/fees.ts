import { NumberValue } from '@veltra/framework/NumberValue'
import type { Books } from '../accounts/books'
import type { Market } from '../market/createMarket'

const MONTH = 30 * 86_400

/** US dollars traded over 30 days, then what takers and makers pay in per cent. */
export const FEE_TIERS = [
  { volume: 0, taker: 0.4, maker: 0.25 },
  { volume: 50_000, taker: 0.24, maker: 0.14 },
  { volume: 250_000, taker: 0.2, maker: 0.08 },
  { volume: 10_000_000, taker: 0.1, maker: 0 },
]

/** What the account has traded in the last 30 days, in US dollars. */
export function tradedVolume({ fills }: Books, market: Market, time: number): NumberValue {
  return fills
    .filter(fill => fill.time > time - MONTH)
    .reduce((sum, fill) => {
      const quote = market.findPair(fill.pair)?.quote
      return quote ? sum.add(new NumberValue(fill.cost).multiply(market.prices.usd(quote, time))) : sum
    }, new NumberValue(0))
}

export function feeTierOf(volume: NumberValue) {
  const index = FEE_TIERS.findLastIndex(tier => volume.gte(tier.volume))
  return { tier: FEE_TIERS[index] ?? FEE_TIERS[0]!, next: FEE_TIERS[index + 1] }
}
