import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice'
import { earnOnHoldBalancesSelector } from '@veltra/earn/selectors'
import { mergedAllocatableEarnStrategiesSelector } from '@veltra/earn/strategies'
import { BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import {
  allBalancesWithHistorySelector,
  openOrdersErrorSelector,
  userNftOffersSelector,
} from '@veltra/portfolio/balances/selectors'
import { getAvailableToAllocate } from '../getAvailableToAllocate'

const sourcesSelector = createStructuredSelector({
  strategies: mergedAllocatableEarnStrategiesSelector,
  balances: allBalancesWithHistorySelector,
  openOrders: spotOpenOrdersSelector,
  nftOffers: userNftOffersSelector,
  error: openOrdersErrorSelector,
  parsePair: BaseAndQuoteParser,
  onHold: earnOnHoldBalancesSelector,
})

/** What of the user's assets could be allocated, and isn't. */
export const useAvailableToStake = ({
  getConvertedPriceToUsd,
}: Pick<ConversionFunctions, 'getConvertedPriceToUsd'>) => {
  const sources = useSelector(sourcesSelector)
  return useMemo(() => {
    const { strategies, balances, openOrders, nftOffers, error, parsePair, onHold } = sources
    return getAvailableToAllocate(
      strategies,
      balances,
      openOrders,
      nftOffers,
      error,
      parsePair,
      onHold,
      getConvertedPriceToUsd,
    )
  }, [sources, getConvertedPriceToUsd])
}
