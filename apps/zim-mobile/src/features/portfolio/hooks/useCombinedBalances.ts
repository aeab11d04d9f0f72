import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice'
import { earnAllocationsItemsNoFlexSelector } from '@veltra/earn/selectors'
import { AssetNameGetter, BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  showAllAssetsSelector,
  allBalancesWithHistorySelector,
  openOrdersErrorSelector,
  userNftOffersSelector,
} from '@veltra/portfolio/balances/selectors'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'
import { useAmountsUnderWay } from '@veltra/portfolio/hooks/useMoneyUnderWay'
import { getCombinedBalances, type CombinedBalances } from '../balances/getCombinedBalances'

const sourcesSelector = createStructuredSelector({
  cryptoAndFiatBalances: allBalancesWithHistorySelector,
  showAllAssets: showAllAssetsSelector,
  getAssetName: AssetNameGetter,
  openOrders: spotOpenOrdersSelector,
  userNftOffers: userNftOffersSelector,
  openOrderErrors: openOrdersErrorSelector,
  getBaseAndQuote: BaseAndQuoteParser,
  earnAllocations: earnAllocationsItemsNoFlexSelector,
})

/** All that the user has, asset by asset. */
export const useCombinedBalances = (conversionFunctions: ConversionFunctions): CombinedBalances => {
  const sources = useSelector(sourcesSelector)
  const assetsFutureBalances = useFuturesAssetsBalances()
  const amountsUnderWay = useAmountsUnderWay()
  return useMemo(
    () => getCombinedBalances({ ...sources, conversionFunctions, assetsFutureBalances, amountsUnderWay }),
    [sources, conversionFunctions, assetsFutureBalances, amountsUnderWay],
  )
}
