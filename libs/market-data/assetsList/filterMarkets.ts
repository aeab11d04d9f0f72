/*
 * Turns ids of pairs and symbols of futures into the rows that a market list shows, dropping those
 * that the filter or the market data rule out. Favourites are split by type: futures have rules of
 * their own, and the rest takes the same path as the spot and margin list. Each entry gives one
 * row or none, so the incoming order stays.
 */
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { DEFAULT_QUOTE_CURRENCY } from '../constants'
import type { FuturesInstrument } from '../futures'
import type { FavoritesProduct } from '../homeFilters/filters'
import { TradeType } from '../tickers/Ticker'
import type { Bookmark } from './actions'

/** One row of a market list. */
export interface MarketRow {
  /** A pair's id, or the symbol of a future. */
  readonly assetPairId: string
  /**
   * Base and quote are empty for a future whose instrument isn't known yet.
   */
  readonly base: string
  readonly quote: string
  readonly tradeType: TradeType
}

export interface MarketFilter {
  product: FavoritesProduct
  /** Empty: every quote passes. */
  quotes: readonly string[]
}

export interface FuturesFacts {
  isRestricted: boolean
  /**
   * Tells a future that is merely not loaded yet from one that doesn't exist.
   */
  hasLoaded: boolean
  instruments: Readonly<Record<string, FuturesInstrument>>
}

/**
 * Leverage on one side is enough. A missing list and an empty one both mean none.
 */
const isMarginPair = ({ leverage_buy, leverage_sell }: AssetPair) =>
  !!leverage_buy?.length || !!leverage_sell?.length

const passesQuotes = (quote: string, quotes: readonly string[]) =>
  quotes.length === 0 || quotes.includes(quote)

export const filterSpotPair = (pair: AssetPair, { product, quotes }: MarketFilter) => {
  // A pair never passes "futuresOnly", whatever its quote.
  const passesProduct = {
    all: true,
    marginOnly: isMarginPair(pair),
    spotOnly: !isMarginPair(pair),
    futuresOnly: false,
  }
  return passesProduct[product] && passesQuotes(pair.quote_asset, quotes)
}

/** Turns pair ids into rows. Pairs that the exchange no longer lists have none. */
export const filterAssetPairs = (
  assetPairIds: readonly string[],
  pairs: Readonly<Record<string, AssetPair>>,
  filter: MarketFilter,
): MarketRow[] =>
  assetPairIds.flatMap(assetPairId => {
    // The type promises a pair for every id, but an id can outlive its pair, hence the check that
    // follows.
    const pair = pairs[assetPairId]
    if (!pair || !filterSpotPair(pair, filter)) return []
    return [{ assetPairId, base: pair.base_asset, quote: pair.quote_asset, tradeType: TradeType.Spot }]
  })

const filterFuture = (
  symbol: string,
  { product, quotes }: MarketFilter,
  { isRestricted, hasLoaded, instruments }: FuturesFacts,
): MarketRow[] => {
  const instrument = instruments[symbol]
  const passesProduct = product === 'all' || product === 'futuresOnly'
  // The quote tested is the default one and not the instrument's, so the answer is the same before
  // and after the instruments load.
  if (isRestricted || !passesProduct || !passesQuotes(DEFAULT_QUOTE_CURRENCY, quotes)) return []
  // Until the instruments have loaded, an unknown future keeps its row; afterwards it is dropped.
  if (hasLoaded && !instrument) return []
  // "XBT/USD" gives the base XBT and the quote USD.
  const [base = '', quote = ''] = instrument?.pair.split('/') ?? []
  return [{ assetPairId: symbol, base, quote, tradeType: TradeType.Futures }]
}

/** Turns favourites into rows, in their order. */
export const filterBookmarks = (
  bookmarks: readonly Bookmark[],
  pairs: Readonly<Record<string, AssetPair>>,
  filter: MarketFilter,
  futures: FuturesFacts,
): MarketRow[] =>
  bookmarks.flatMap(({ symbol, type }) =>
    type === TradeType.Futures
      ? filterFuture(symbol, filter, futures)
      : filterAssetPairs([symbol], pairs, filter),
  )
