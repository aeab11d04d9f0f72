import { FUTURES_USD_CREDIT, getCommonAssetName, underlyingAsset } from '@veltra/api/assetNames'
import type { Ticker, TickerMap } from '../tickers/Ticker'
import type { TickerList } from '../tickers/tickerList'

/** One market on the way from an asset to another; `isReversed` when the way leads from its quote to its base. */
interface Step {
  base: string
  quote: string
  isReversed: boolean
}

const toPricedAsset = (code: string) =>
  code === FUTURES_USD_CREDIT ? 'USD' : getCommonAssetName(underlyingAsset(code))

/** Now, or 24 hours ago. */
type PriceOf = (ticker: Ticker) => number | undefined

const priceNow: PriceOf = ({ price }) => price
const priceADayAgo: PriceOf = ({ price, last24HrChange }) =>
  price === undefined || last24HrChange === undefined ? undefined : price / (1 + last24HrChange / 100)

/**
 * Values assets in each other, over as few markets as possible. Assets may be given by their exchange codes or common
 * names. A conversion never fails: what can't be told is null.
 */
export class AssetValueConversionService {
  /** The markets that lead from each asset, those to the most traded assets first. */
  private steps = new Map<string, readonly Step[]>()
  private readonly paths = new Map<string, readonly Step[] | null>()

  /** Takes the markets over which values can be converted, in common names. */
  initialize(pairs: readonly { base: string; quote: string }[]) {
    const steps = new Map<string, Step[]>()
    const add = (from: string, step: Step) => steps.set(from, [...(steps.get(from) ?? []), step])
    for (const { base, quote } of pairs) {
      add(base, { base, quote, isReversed: false })
      add(quote, { base, quote, isReversed: true })
    }
    const marketsOf = (step: Step) => steps.get(endOf(step))?.length ?? 0
    for (const list of steps.values()) list.sort((first, second) => marketsOf(second) - marketsOf(first))
    this.steps = steps
    this.paths.clear()
  }

  /** The markets whose tickers the conversions need, in common names. */
  getTickerSymbolsForConversions(assets: readonly string[], quote: string): TickerList {
    const steps = assets.flatMap(asset => this.findPath(asset, quote) ?? [])
    const markets = new Map(steps.map(step => [symbolOf(step), [step.base, step.quote] as const]))
    return [...markets.values()]
  }

  /** The value of one unit of the asset. */
  convertAssetPrice(asset: string, quote: string, tickers: TickerMap): number | null {
    return this.convert(asset, quote, tickers, priceNow)
  }

  /** How many percent the asset's value has changed in 24 hours. */
  convertAsset24HourPercentChange(asset: string, quote: string, tickers: TickerMap): number | null {
    const now = this.convert(asset, quote, tickers, priceNow)
    const before = this.convert(asset, quote, tickers, priceADayAgo)
    return now === null || before === null ? null : (now / before - 1) * 100
  }

  private convert(asset: string, quote: string, tickers: TickerMap, priceOf: PriceOf) {
    let value = 1
    for (const step of this.findPath(asset, quote) ?? [undefined]) {
      const ticker = step && tickers[symbolOf(step)]
      const price = ticker && priceOf(ticker)
      if (!price || !Number.isFinite(price)) return null
      value = step.isReversed ? value / price : value * price
    }
    return value
  }

  private findPath(asset: string, quote: string) {
    const from = toPricedAsset(asset)
    const to = toPricedAsset(quote)
    const key = `${from}/${to}`
    let path = this.paths.get(key)
    if (path === undefined) this.paths.set(key, (path = this.searchPath(from, to)))
    return path
  }

  /** Looks at all assets that are one market away, then two, and so on. */
  private searchPath(from: string, to: string): readonly Step[] | null {
    const reached = new Map<string, readonly Step[]>([[from, []]])
    for (const [asset, path] of reached) {
      if (asset === to) return path
      for (const step of this.steps.get(asset) ?? []) {
        const end = endOf(step)
        if (!reached.has(end)) reached.set(end, [...path, step])
      }
    }
    return null
  }
}

const endOf = ({ base, quote, isReversed }: Step) => (isReversed ? base : quote)
const symbolOf = ({ base, quote }: Step) => `${base}/${quote}`

export const assetValueConversionService = new AssetValueConversionService()
