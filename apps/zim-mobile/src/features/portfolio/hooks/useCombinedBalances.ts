import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import { earnAllocationsItemsNoFlexSelector } from '@veltra/earn/selectors'
import type { RootState } from '@veltra/framework/state'
import { AssetNameGetter, BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  showAllAssetsSelector,
  allBalancesWithHistorySelector,
  apiErrorFromContextSelector,
  userNftOffersSelector,
} from '@veltra/portfolio/balances/selectors'
import { useFuturesAssetsBalances } from '@veltra/portfolio/hooks/useFuturesAssetsBalances'
import { getCombinedBalances, type CombinedBalances } from '../balances/getCombinedBalances'

const sourcesSelector = createStructuredSelector({
  cryptoAndFiatBalances: allBalancesWithHistorySelector,
  showAllAssets: showAllAssetsSelector,
  getAssetName: AssetNameGetter,
  openOrders: spotOpenOrdersSelector,
  userNftOffers: userNftOffersSelector,
  openOrderErrors: (state: RootState) => apiErrorFromContextSelector(state, { context: FETCH_OPEN_ORDERS }),
  getBaseAndQuote: BaseAndQuoteParser,
  earnAllocations: earnAllocationsItemsNoFlexSelector,
})

/** All that the user has, asset by asset. */
export const useCombinedBalances = (conversionFunctions: ConversionFunctions): CombinedBalances => {
  const sources = useSelector(sourcesSelector)
  const assetsFutureBalances = useFuturesAssetsBalances()
  return useMemo(
    () => getCombinedBalances({ ...sources, conversionFunctions, assetsFutureBalances }),
    [sources, conversionFunctions, assetsFutureBalances],
  )
}
