import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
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
