import { getCommonAssetName } from '@veltra/api/assetNames'
import { useInstrument } from './useInstrument'
import { useMarketParams } from './useMarketParams'

/** What the rows of this market are headed with: "BTC/USD", or "BTC Perp". */
export const useMarketTitle = () => {
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const description = useInstrument()?.marketDescription
  const base = getCommonAssetName(baseSymbol)
  return description ? `${base} ${description}` : `${base}/${getCommonAssetName(quoteSymbol)}`
}
