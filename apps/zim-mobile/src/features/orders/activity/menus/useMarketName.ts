import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'

interface Market {
  /** Exchange codes. */
  base: string
  quote: string
  instrument?: string
}

/** "BTC/USD", or for a future "BTC Perp". */
export const useMarketName = ({ base, quote, instrument }: Market) => {
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const [baseName, quoteName] = [base, quote].map(getCommonAssetName)
  return instrument ? `${baseName} ${future?.marketDescription ?? ''}` : `${baseName}/${quoteName}`
}
