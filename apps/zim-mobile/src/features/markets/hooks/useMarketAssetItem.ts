import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { NEVER, Observable, switchMap } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useNearScreen } from '@veltra/common-components/rowList'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useGetAssetValueTickerList } from '@veltra/market-data/conversion'
import { AssetPairLeverage } from '@veltra/market-data/pairs'
import { tickersService } from '@veltra/market-data/tickers/service'
import type { Market } from '../components/Market'

/** Keeps the market of a row live while it can be seen, together with the markets in which its volume is valued. */
export const useMarketAssetItem = ({ base, quote }: Market) => {
  const conversionList = useGetAssetValueTickerList(quote, useSelector(quoteSelector))
  const isFocused = useIsFocused()
  const isNearScreen$ = useNearScreen()

  useEffect(() => {
    if (!isFocused) return undefined
    const ticker$ = new Observable(() => tickersService.subscribeTickers([[base, quote], ...conversionList]))
    const subscription = isNearScreen$.pipe(switchMap(isNear => (isNear ? ticker$ : NEVER))).subscribe()
    return () => subscription.unsubscribe()
  }, [isFocused, isNearScreen$, base, quote, conversionList])

  return { leverage: useParameterizedSelector(AssetPairLeverage, { assetPairId: base + quote }) }
}
