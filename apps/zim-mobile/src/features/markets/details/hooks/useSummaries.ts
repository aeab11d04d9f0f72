import { useSelector } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { futuresOhlc1wSummary } from '@veltra/futures/slice/markets'
import {
  ohlc1wSummaryByAssetPairSelector,
  ohlc24hSummaryByAssetPairSelector,
} from '@veltra/market-data/assetPairDetails/selectors'
import { futuresOhlc24hSummary } from '@veltra/market-data/futures'
import { useMarketParams } from './useMarketParams'

/** How the market's prices and volumes were over the last day and week, as far as that is known. */
export const useSummaries = () => {
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const assetPairId = baseSymbol + quoteSymbol
  return {
    day: useSelector((state: RootState) =>
      instrument
        ? futuresOhlc24hSummary(state, { instrument })
        : ohlc24hSummaryByAssetPairSelector(state, { assetPairId }),
    ),
    week: useSelector((state: RootState) =>
      instrument
        ? futuresOhlc1wSummary(state, { instrument })
        : ohlc1wSummaryByAssetPairSelector(state, { assetPairId }),
    ),
  }
}
