import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { createStructuredSelector } from 'reselect'
import { cryptoBalancesSelector, fiatBalancesSelector, spotOpenOrdersSelector } from '@veltra/api/apiSlice'
import { earnOnHoldBalancesSelector } from '@veltra/earn/selectors'
import { mergedAllocatableEarnStrategiesSelector } from '@veltra/earn/strategies'
import { AssetNameGetter, BaseAndQuoteParser } from '@veltra/market-data/assets/identifiers'
import { getAvailableBalance } from '@veltra/portfolio/balances/availableBalance'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { userNftOffersSelector } from '@veltra/portfolio/balances/selectors'
import { getStakingAssets } from './getStakingAssets'

const sourcesSelector = createStructuredSelector({
  strategies: mergedAllocatableEarnStrategiesSelector,
  crypto: cryptoBalancesSelector,
  fiat: fiatBalancesSelector,
  openOrders: spotOpenOrdersSelector,
  nftOffers: userNftOffersSelector,
  onHold: earnOnHoldBalancesSelector,
  getName: AssetNameGetter,
  parsePair: BaseAndQuoteParser,
})

/** What can earn, and how much of it the user has. */
export const useStakingAvailableAssets = ({
  getConvertedPriceToAppCurrency,
  getConvertedPriceToUsd,
}: Pick<ConversionFunctions, 'getConvertedPriceToAppCurrency' | 'getConvertedPriceToUsd'>) => {
  const sources = useSelector(sourcesSelector)
  return useMemo(() => {
    const { strategies, crypto, fiat, openOrders, nftOffers, onHold, getName, parsePair } = sources
    return getStakingAssets({
      strategies,
      balances: { ...crypto, ...fiat },
      getAvailable: (asset, balance) =>
        getAvailableBalance(asset, openOrders, balance, nftOffers, undefined, parsePair, onHold[asset]),
      getName,
      getConvertedPriceToAppCurrency,
      getConvertedPriceToUsd,
    })
  }, [sources, getConvertedPriceToAppCurrency, getConvertedPriceToUsd])
}
