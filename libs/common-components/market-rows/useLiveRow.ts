import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { NEVER, Observable, switchMap } from 'rxjs'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { useGetAssetValueTickerList } from '@veltra/market-data/conversion'
import { tickersService } from '@veltra/market-data/tickers/service'
import { useNearScreen } from '../rowList/nearScreen'
import type { Market } from './market'

/**
 * Keeps the market of a row live while it can be seen, together with the markets in which its volume is valued. The row's
 * figures follow by themselves, without a render.
 */
export const useLiveRow = ({ base, quote, instrument }: Market, volumeCurrency: string, isOffered = true) => {
  const conversionList = useGetAssetValueTickerList(volumeCurrency, useSelector(quoteSelector))
  const isActive = useIsFocused() && isOffered
  const isNearScreen$ = useNearScreen()

  useEffect(() => {
    if (!isActive) return undefined
    const market = instrument ? ([instrument] as const) : ([base, quote] as const)
    const ticker$ = new Observable(() => tickersService.subscribeTickers([market, ...conversionList]))
    const subscription = isNearScreen$.pipe(switchMap(isNear => (isNear ? ticker$ : NEVER))).subscribe()
    return () => subscription.unsubscribe()
  }, [isActive, isNearScreen$, base, quote, instrument, conversionList])
}
