import { NumberValue } from '@veltra/framework/NumberValue'
import { ASSETS, commonCode, type ListedAsset } from './assets'

export type Pair = {
  /** The pair's id, such as "XBTUSD". */
  name: string
  /** The name in the version-2 feeds, such as "BTC/USD". */
  symbol: string
  base: ListedAsset
  quote: ListedAsset
  /** Decimals of prices. */
  decimals: number
  /** US dollars traded a day. */
  turnover: number
  /** Distance between the best bid and the best ask, as a part of the price. */
  spread: number
  /** Average seconds between two trades. */
  pace: number
  /** The least that can be ordered, as decimal texts: of the base asset, and of the quote asset for it. */
  minVolume: string
  minCost: string
  /** None: there is no margin trading. */
  leverages: number[]
}

/** How an asset's trading spreads over its markets. */
const QUOTE_SHARES: Record<string, number> = { USD: 10, EUR: 4.5, USDT: 1.6, USDC: 1.2, XBT: 0.5, ETH: 0.2 }
const OTHER_SHARE = 0.35

const BY_CODE = new Map(ASSETS.map(asset => [asset.code, asset]))

const shareOf = (quote: string) => QUOTE_SHARES[quote] ?? OTHER_SHARE

/** Coins that may not be traded everywhere. */
const RESTRICTED = ['XMR', 'ZEC']

export const isRestricted = (pair: Pair) => RESTRICTED.includes(pair.base.code)

/** A number with one digit that isn't zero, written out. */
const roughly = (value: number) => new NumberValue(value.toPrecision(1)).toString()

const clamp = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value))

function toPair(base: ListedAsset, quote: ListedAsset): Pair {
  const shares = base.quotes.reduce((sum, code) => sum + shareOf(code), 0)
  const millions = ((base.turnover || 25) * shareOf(quote.code)) / shares
  // Beside prices with 8 decimals, the app shows amounts without any: none would be left where few coins are traded.
  const mostDecimals = millions * 10 < base.usd ? 7 : 10
  const leverages = millions > 20 ? [2, 3, 4, 5] : millions > 5 ? [2, 3] : []
  return {
    name: base.code + quote.code,
    symbol: `${commonCode(base.code)}/${commonCode(quote.code)}`,
    base,
    quote,
    decimals: clamp(5 - Math.floor(Math.log10(base.usd / quote.usd)), 0, mostDecimals),
    turnover: millions * 1e6,
    spread: clamp(0.0004 / Math.sqrt(millions), 0.00002, 0.004),
    pace: clamp(12 / millions ** 0.75, 0.3, 120),
    minVolume: roughly(5 / base.usd),
    minCost: roughly(0.5 / quote.usd),
    leverages,
  }
}

export const PAIRS: Pair[] = ASSETS.flatMap(base =>
  base.quotes.flatMap(code => {
    const quote = BY_CODE.get(code)
    return quote ? [toPair(base, quote)] : []
  }),
)
