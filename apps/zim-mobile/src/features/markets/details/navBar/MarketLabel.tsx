import { AssetPairLabel } from '@veltra/common-components/market-rows/AssetPairLabel'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetPairLeverage } from '@veltra/market-data/pairs/pairFacts'
import { useInstrument } from '../hooks/useInstrument'
import { useMarketParams } from '../hooks/useMarketParams'

/** The name of the open market, with the highest leverage that it offers. */
export const MarketLabel = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const future = useInstrument()
  const pairLeverage = useParameterizedSelector(AssetPairLeverage, { assetPairId: base + quote })
  return (
    <AssetPairLabel
      base={base}
      quote={quote}
      marketDescription={future?.marketDescription}
      leverage={instrument ? future?.maxLeverage : pairLeverage}
    />
  )
}
