import { createSelector } from 'reselect'
import type { RootState } from '@veltra/framework/state'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'
import { futuresInstrumentsSelector } from '@veltra/market-data/futures'
import { futuresMaturityFilterSelector } from '@veltra/market-data/homeFilters'
import { filterFuturesMarkets } from '../markets/filterFuturesMarkets'

interface OfInstrument {
  instrument?: string
}

/** The rows of the futures markets. */
export const assetPairsFuturesSelector = createSelector(
  [futuresInstrumentsSelector, futuresMaturityFilterSelector],
  (instruments, maturity): readonly MarketRow[] =>
    filterFuturesMarkets(instruments, maturity).map(({ symbol, pair, tradeType }) => {
      const [base = '', quote = ''] = pair.split('/')
      return { assetPairId: symbol, base, quote, tradeType }
    }),
)

export const futuresMarketTradesPerInstrumentSelector = (
  { futures }: RootState,
  { instrument = '' }: OfInstrument,
) => futures.marketTrades[instrument]

export const futuresOhlc1wSummary = ({ futures }: RootState, { instrument = '' }: OfInstrument) =>
  futures.ohlc1wSummary[instrument]

export const futuresHistoricalFundingRatesSelector = ({ futures }: RootState) =>
  futures.futuresHistoricalFundingRates
