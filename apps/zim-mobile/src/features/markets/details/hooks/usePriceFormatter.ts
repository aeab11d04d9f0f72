import { AssetPriceFormatter } from '@veltra/app-shared/formatting'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useInstrument } from './useInstrument'
import { useMarketParams } from './useMarketParams'

/** Writes prices with the decimals of the market that the screen shows. */
export const usePriceFormatter = () => {
  const { baseSymbol: base, quoteSymbol: quote } = useMarketParams()
  return useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: useInstrument()?.priceDecimals,
  })
}
