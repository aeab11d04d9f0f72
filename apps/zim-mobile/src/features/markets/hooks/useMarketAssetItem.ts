import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useGetAssetValueTickerList } from '@veltra/market-data/conversion'
import { AssetPairLeverage } from '@veltra/market-data/pairs'
import { useSubscribeTickerList } from '@veltra/market-data/tickers'
import type { Market } from '../components/Market'

/** Keeps the market of a row live, together with the markets in which its volume is valued. */
export const useMarketAssetItem = ({ base, quote }: Market) => {
  const appQuote = useSelector(quoteSelector)
  const conversionList = useGetAssetValueTickerList(quote, appQuote)
  const tickerList = useMemo(() => [[base, quote] as const, ...conversionList], [base, quote, conversionList])
  useSubscribeTickerList({ tickerList, enabled: true })
  return { leverage: useParameterizedSelector(AssetPairLeverage, { assetPairId: base + quote }) }
}
