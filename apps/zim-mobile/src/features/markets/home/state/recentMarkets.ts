import { createSelector } from 'reselect'
import { assetPairsByNameSelector } from '@veltra/market-data/assets/selectors'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import { isFuturesFetchEnabledSelector, mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import { recentSearchMarketsSelector } from '@veltra/market-data/marketsSearch/reducer'
import { amountFromProps } from '@veltra/market-data/parameters'
import { TradeType } from '@veltra/market-data/tickers/Ticker'

/** The markets last opened from the search, newest first, without those that are no longer offered. */
export const lastNRecentSearchMarketsSelector = createSelector(
  [
    recentSearchMarketsSelector,
    assetPairsByNameSelector,
    isFuturesFetchEnabledSelector,
    mapFuturesInstrumentsSelector,
    amountFromProps,
  ],
  (markets, pairs, hasFutures, instruments, amount) => {
    const rows = markets.flatMap((assetPairId): MarketRow[] => {
      const pair = pairs[assetPairId]
      if (pair) {
        return [{ assetPairId, base: pair.base_asset, quote: pair.quote_asset, tradeType: TradeType.Spot }]
      }
      const future = hasFutures ? instruments[assetPairId] : undefined
      if (!future) return []
      const [base = '', quote = ''] = future.pair.split('/')
      return [{ assetPairId, base, quote, tradeType: TradeType.Futures }]
    })
    return rows.slice(0, Number(amount))
  },
)
