import { getCommonAssetName } from '@veltra/api/assetNames'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { useInstrument } from '../hooks/useInstrument'
import { useMarketParams } from '../hooks/useMarketParams'

/** Such as "BTC/USD" or "BTC Perp": the button that shows it can't be a title as well. */
export const MarketTitle = () => {
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const description = useInstrument()?.marketDescription
  const base = getCommonAssetName(baseSymbol)
  return (
    <UnseenTitle>
      {description ? `${base} ${description}` : `${base}/${getCommonAssetName(quoteSymbol)}`}
    </UnseenTitle>
  )
}
