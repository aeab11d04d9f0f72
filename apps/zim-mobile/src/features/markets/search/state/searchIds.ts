import { createSelector } from 'reselect'
import { getCommonAssetName, modifiedAssetNames } from '@veltra/api/assetNames'
import { assetsMapSelector } from '@veltra/market-data/assets/selectors'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import { isFuturesFetchEnabledSelector, mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import { GetViewableAssetPairs } from '@veltra/market-data/pairs/viewablePairs'
import { getConvertedPriceFromProps, tickersFromProps } from '@veltra/market-data/parameters'
import { TradeType } from '@veltra/market-data/tickers/Ticker'

/** A market with all that it can be found by. "Alt" are the names that users know, "Sep" has a space between them. */
export interface SearchRecord extends MarketRow {
  baseAlt: string
  quoteAlt: string
  combined: string
  combinedSep: string
  combinedAlt: string
  combinedAltSep: string
  /** Who has bitcoin looks for "BTC/ETH". */
  turned: string
  turnedSep: string
  baseFullName: string
  quoteFullName: string
  /** As lists call a future: "BTC Perp". Empty for a pair. */
  futureName: string
  /** Of 24 hours, in the user's currency. */
  volume: number
}

/** A market by the ids of its assets. */
interface Source {
  assetPairId: string
  baseId: string
  quoteId: string
  tradeType: TradeType
  /** What tells a future from others of its pair. */
  description?: string
}

/** Every market that the user may see, those traded most first. */
export const MarketSearchIdsSelector = createSelector(
  [
    assetsMapSelector,
    GetViewableAssetPairs,
    isFuturesFetchEnabledSelector,
    mapFuturesInstrumentsSelector,
    tickersFromProps,
    getConvertedPriceFromProps,
  ],
  (assets, pairs, hasFutures, instruments, tickers, getConvertedPrice): readonly SearchRecord[] => {
    // Many markets share a base.
    const prices = new Map<string, number>()
    const getPrice = (asset: string) => {
      const price = prices.get(asset) ?? getConvertedPrice(asset) ?? 1
      prices.set(asset, price)
      return price
    }
    const getFullName = (assetId: string) =>
      modifiedAssetNames[assetId] || assets[assetId]?.name || assets[getCommonAssetName(assetId)]?.name || ''

    const toRecord = ({ assetPairId, baseId, quoteId, tradeType, description }: Source): SearchRecord => {
      const base = assets[baseId]?.asset ?? baseId
      const quote = assets[quoteId]?.asset ?? quoteId
      const baseAlt = getCommonAssetName(base)
      const quoteAlt = getCommonAssetName(quote)
      const symbol = tradeType === TradeType.Futures ? assetPairId : `${baseAlt}/${quoteAlt}`
      return {
        assetPairId,
        base,
        quote,
        tradeType,
        baseAlt,
        quoteAlt,
        combined: base + quote,
        combinedSep: `${base} ${quote}`,
        combinedAlt: baseAlt + quoteAlt,
        combinedAltSep: `${baseAlt} ${quoteAlt}`,
        turned: quoteAlt + baseAlt,
        turnedSep: `${quoteAlt} ${baseAlt}`,
        baseFullName: getFullName(baseId),
        quoteFullName: getFullName(quoteId),
        futureName: description ? `${baseAlt} ${description}` : '',
        volume: (tickers[symbol]?.volume ?? 0) * getPrice(baseAlt),
      }
    }

    const sources = new Map<string, Source>()
    for (const [assetPairId, { base_asset: baseId, quote_asset: quoteId }] of Object.entries(pairs)) {
      sources.set(assetPairId, { assetPairId, baseId, quoteId, tradeType: TradeType.Spot })
    }
    for (const { symbol, pair, marketDescription: description } of hasFutures
      ? Object.values(instruments)
      : []) {
      const [baseId = '', quoteId = ''] = pair.split('/')
      sources.set(symbol, { assetPairId: symbol, baseId, quoteId, tradeType: TradeType.Futures, description })
    }
    return [...sources.values()].map(toRecord).toSorted((first, second) => second.volume - first.volume)
  },
)
