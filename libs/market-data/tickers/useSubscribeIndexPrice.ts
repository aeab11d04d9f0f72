// Part of the package's interface; the app's own screens don't call it.

import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch } from 'react-redux'
import { subscribeToMarketIndex, unsubscribeToMarketIndex } from '@veltra/api/apiSlice/actions/tickers'

/** The focused screens that show an index price. */
let readers = 0

/** Says that a market's index price is needed while a screen that shows one is focused. The first such screen decides. */
export const useSubscribeIndexPrice = (base: string, quote: string, enabled = true) => {
  const dispatch = useDispatch()
  const isActive = useIsFocused() && enabled

  useEffect(() => {
    if (!isActive) return
    if (++readers === 1) dispatch(subscribeToMarketIndex(base, quote))
    return () => {
      if (--readers === 0) dispatch(unsubscribeToMarketIndex())
    }
  }, [isActive, base, quote, dispatch])
}
