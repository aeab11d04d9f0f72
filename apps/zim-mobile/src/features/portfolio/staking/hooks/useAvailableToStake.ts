import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import { mergedAllocatableEarnStrategiesSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  allBalancesWithHistorySelector,
  apiErrorFromContextSelector,
  userNftOffersSelector,
} from '@veltra/portfolio/balances/selectors'
import { getAvailableToAllocate } from '../getAvailableToAllocate'

const sourcesSelector = createStructuredSelector({
  strategies: mergedAllocatableEarnStrategiesSelector,
  balances: allBalancesWithHistorySelector,
  openOrders: spotOpenOrdersSelector,
  nftOffers: userNftOffersSelector,
  error: (state: RootState) => apiErrorFromContextSelector(state, { context: FETCH_OPEN_ORDERS }),
  parsePair: BaseAndQuoteParser,
})

/** What of the user's assets could earn, and doesn't. */
export const useAvailableToStake = ({
  getConvertedPriceToUsd,
}: Pick<ConversionFunctions, 'getConvertedPriceToUsd'>) => {
  const sources = useSelector(sourcesSelector)
  return useMemo(() => {
    const { strategies, balances, openOrders, nftOffers, error, parsePair } = sources
    return getAvailableToAllocate(
      strategies,
      balances,
      openOrders,
      nftOffers,
      error,
      parsePair,
      getConvertedPriceToUsd,
    )
  }, [sources, getConvertedPriceToUsd])
}
