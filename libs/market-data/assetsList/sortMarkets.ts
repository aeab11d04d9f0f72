import { orderBy } from 'es-toolkit/array'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import type { SortDirection } from '../collections'
import { assetValueConversionService } from '../conversion/AssetValueConversionService'
import type { FuturesInstrument } from '../futures'
import type { HomeTimePeriod, SpotSortBy } from '../homeFilters/filters'
import { TradeType, type Ticker, type TickerMap } from '../tickers/Ticker'
import { getSymbolFromParts } from '../tickers/tickerList'
import type { Bookmark } from './actions'

export interface SortOrder {
  sortBy: SpotSortBy
  direction: SortDirection
  period: HomeTimePeriod
}

/** What a market list is ordered by. */
export interface MarketFacts {
  pairs: Readonly<Record<string, AssetPair>>
  instruments: Readonly<Record<string, FuturesInstrument>>
  tickers: TickerMap
  /** The currency in which the user sees values. */
  appQuote: string
}

/** A ticker's rank, `quoteValue` being the worth of the market's quote in the user's currency. */
const TICKER_RANKS: Partial<Record<SpotSortBy, (ticker: Ticker, quoteValue: number) => number | undefined>> =
  {
    volume: ({ volume = NaN, price = NaN }, quoteValue) => volume * price * quoteValue,
    price: ({ price = NaN }, quoteValue) => price * quoteValue,
    last24HrChange: ({ last24HrChange }) => last24HrChange,
  }

const tickerOf = ({ symbol, type }: Bookmark, { pairs, tickers }: MarketFacts) => {
  if (type === TradeType.Futures) return tickers[symbol]
  const pair = pairs[symbol]
  return pair && tickers[getSymbolFromParts([pair.base_asset, pair.quote_asset])]
}

const quoteValueOf = ({ symbol, type }: Bookmark, { pairs, tickers, appQuote }: MarketFacts) => {
  const quote = type === TradeType.Spot && pairs[symbol]?.quote_asset
  return (quote && assetValueConversionService.convertAssetPrice(quote, appQuote, tickers)) || 1
}

/** The name under which a market is listed: "BTC/USD", or "BTC Perp" for a future. */
const nameOf = ({ symbol, type }: Bookmark, { pairs, instruments }: MarketFacts) => {
  if (type === TradeType.Futures) {
    const instrument = instruments[symbol]
    const [base = ''] = instrument?.pair.split('/') ?? []
    return instrument ? `${getCommonAssetName(base)} ${instrument.marketDescription}` : symbol
  }
  const pair = pairs[symbol]
  return pair ? getSymbolFromParts([pair.base_asset, pair.quote_asset]) : symbol
}

const opposite = (direction: SortDirection): SortDirection => (direction === 'desc' ? 'asc' : 'desc')

/**
 * Orders markets, the largest first for "desc" but names from A to Z. Markets without a ticker are left out where tickers
 * decide. Undefined while the facts for this order are not known.
 */
export const sortMarkets = (
  markets: readonly Bookmark[],
  { sortBy, direction, period }: SortOrder,
  facts: MarketFacts,
): readonly Bookmark[] | undefined => {
  if (sortBy === 'ticker') return orderBy(markets, [market => nameOf(market, facts)], [opposite(direction)])
  if (sortBy === 'listDate') {
    const last = direction === 'desc' ? -Infinity : Infinity
    return orderBy(markets, [({ symbol }) => facts.pairs[symbol]?.launch_time || last], [direction])
  }
  const rankOf = TICKER_RANKS[sortBy]
  if (!rankOf || (sortBy === 'volume' && period !== '24h')) return undefined
  if (Object.keys(facts.tickers).length === 0) return markets

  const ranked = markets.flatMap(market => {
    const ticker = tickerOf(market, facts)
    if (!ticker) return []
    const rank = rankOf(ticker, quoteValueOf(market, facts)) ?? NaN
    return [{ market, rank: Number.isNaN(rank) ? -Infinity : rank }]
  })
  return orderBy(ranked, ['rank'], [direction]).map(({ market }) => market)
}
