import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import { useConst } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetValueConversionService } from '@veltra/market-data/conversion/AssetValueConversionService'
import { tickersService } from '@veltra/market-data/tickers/service'
import { MarketSearchIdsSelector } from '../state/searchIds'

/** All markets, in the order that they have when the search opens, so that none moves while the user types. */
export const useSearchRecords = () => {
  const quote = useSelectorSnapshot(quoteSelector)
  const parameters = useConst(() => {
    const tickers = tickersService.getAllTickers()
    return {
      tickers,
      getConvertedPrice: (asset: string) =>
        assetValueConversionService.convertAssetPrice(asset, quote, tickers),
    }
  })
  // The lists may come later, as after a start from a link.
  return useParameterizedSelector(MarketSearchIdsSelector, parameters)
}
