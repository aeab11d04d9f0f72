import { useRoute } from '@react-navigation/native'

export type MarketParams = {
  baseSymbol: string
  quoteSymbol: string
  /** The symbol of a future. */
  instrument?: string
}

/** The market that the route names. It may change while the screen stays. */
export const useMarket = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useRoute().params as MarketParams
  return { base, quote, instrument, assetPairId: base + quote }
}
