import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { tickersHasBeenInitialized } from '@veltra/api/apiSlice/selectors'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetValueConversionService } from '@veltra/market-data/conversion/AssetValueConversionService'
import { tickersService } from '@veltra/market-data/tickers/service'
import { MarketSearchIdsSelector } from '../state/searchIds'

/** All markets, in the order that they have when the search opens, so that none moves while the user types. */
export const useSearchRecords = () => {
  const quote = useSelectorSnapshot(quoteSelector)
  // Before, nobody knows which markets are traded most.
  const areTickersKnown = useSelector(tickersHasBeenInitialized)
  const parameters = useMemo(() => {
    const tickers = areTickersKnown ? tickersService.getAllTickers() : {}
    return {
      tickers,
      getConvertedPrice: (asset: string) =>
        assetValueConversionService.convertAssetPrice(asset, quote, tickers),
    }
  }, [quote, areTickersKnown])
  // The lists may come later, as after a start from a link.
  return useParameterizedSelector(MarketSearchIdsSelector, parameters)
}
