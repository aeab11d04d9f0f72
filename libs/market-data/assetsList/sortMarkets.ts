import { orderBy, partition } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { AssetPair } from '@veltra/api/operations/marketRecords'
import type { SortDirection } from '../collections'
import { assetValueConversionService } from '../conversion/AssetValueConversionService'
import type { FuturesInstrument } from '../futures'
import type { HomeTimePeriod, SpotSortBy } from '../homeFilters/filters'
import { parseFuturesSymbol } from '../parseSymbol'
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
  /** Of the order's period by pair id, as far as they are known. */
  volumes?: Readonly<Record<string, number>> | null
  volatilities?: Readonly<Record<string, number>>
  /** The currency in which the user sees values. */
  appQuote: string
}

const tickerOf = ({ symbol, type }: Bookmark, { pairs, tickers }: MarketFacts) => {
  if (type === TradeType.Futures) return tickers[symbol]
  const pair = pairs[symbol]
  return pair && tickers[getSymbolFromParts([pair.base_asset, pair.quote_asset])]
}

const quoteOf = ({ symbol, type }: Bookmark, { pairs, instruments }: MarketFacts) =>
  type === TradeType.Futures
    ? (instruments[symbol] ?? parseFuturesSymbol(symbol))?.pair.split('/')[1]
    : pairs[symbol]?.quote_asset

const quoteValueOf = (market: Bookmark, facts: MarketFacts) => {
  const { tickers, appQuote } = facts
  const quote = quoteOf(market, facts)
  return (quote && assetValueConversionService.convertAssetPrice(quote, appQuote, tickers)) || 1
}

/** The name under which a market is listed: "BTC/USD", or "BTC Perp" for a future. */
const nameOf = ({ symbol, type }: Bookmark, { pairs, instruments }: MarketFacts) => {
  if (type === TradeType.Futures) {
    const instrument = instruments[symbol] ?? parseFuturesSymbol(symbol)
    const [base = ''] = instrument?.pair.split('/') ?? []
    return instrument ? `${getCommonAssetName(base)} ${instrument.marketDescription}` : symbol
  }
  const pair = pairs[symbol]
  return pair ? getSymbolFromParts([pair.base_asset, pair.quote_asset]) : symbol
}

const opposite = (direction: SortDirection): SortDirection => (direction === 'desc' ? 'asc' : 'desc')

/**
 * Orders markets, the largest first for "desc" but names from A to Z. Where tickers decide, the markets without one come
 * last. Undefined while the figures for this order are not known.
 */
export const sortMarkets = (
  markets: readonly Bookmark[],
  { sortBy: key, direction, period }: SortOrder,
  facts: MarketFacts,
): readonly Bookmark[] | undefined => {
  const last = direction === 'desc' ? -Infinity : Infinity
  const sortByFigures = (figures?: Readonly<Record<string, number>> | null) =>
    figures ? orderBy(markets, [({ symbol }) => figures[symbol] ?? last], [direction]) : undefined

  /** `quoteValue` is the worth of the market's quote in the user's currency. */
  const sortByTickers = (rankOf: (ticker: Ticker, quoteValue: number) => number | undefined) => {
    if (Object.keys(facts.tickers).length === 0) return markets
    const [ranked, others] = partition(
      markets.map(market => ({ market, ticker: tickerOf(market, facts) })),
      ({ ticker }) => ticker !== undefined,
    )
    const ranks = ranked.map(({ market, ticker = {} }) => {
      const rank = rankOf(ticker, quoteValueOf(market, facts)) ?? NaN
      return { market, rank: Number.isNaN(rank) ? -Infinity : rank }
    })
    return [...orderBy(ranks, ['rank'], [direction]), ...others].map(({ market }) => market)
  }

  const sorts: Readonly<Record<SpotSortBy, () => readonly Bookmark[] | undefined>> = {
    ticker: () => orderBy(markets, [market => nameOf(market, facts)], [opposite(direction)]),
    listDate: () => orderBy(markets, [({ symbol }) => facts.pairs[symbol]?.launch_time || last], [direction]),
    historicalVolatility: () => sortByFigures(facts.volatilities),
    price: () => sortByTickers(({ price = NaN }, quoteValue) => price * quoteValue),
    last24HrChange: () => sortByTickers(({ last24HrChange }) => last24HrChange),
    volume: () =>
      period === '24h'
        ? sortByTickers(({ volume = NaN, price = NaN }, quoteValue) => volume * price * quoteValue)
        : sortByFigures(facts.volumes),
  }
  return sorts[key]()
}
