import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** The market that the route names. It may change while the screen stays. */
export const useMarket = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useParams<Routes.AssetPairDetails>()
  return { base, quote, instrument, assetPairId: base + quote }
}
