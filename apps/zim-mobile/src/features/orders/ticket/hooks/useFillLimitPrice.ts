import { useEffect, useMemo, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { useSubscribeTickerList } from '@veltra/market-data/tickers/hooks'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts, type TickerList } from '@veltra/market-data/tickers/tickerList'
import { setPrice } from '@veltra/orders/form/actions'
import { priceSelector, tradeTypeSelector } from '@veltra/orders/form/selectors'

/**
 * Keeps the best prices at hand, and suggests one where the form has no limit price: once for each market, so that a price
 * that the user clears stays away. Nothing renders while the market ticks.
 */
export const useFillLimitPrice = (base: string, quote: string) => {
  const { dispatch, getState } = useStore<RootState>()
  const side = useSelector(tradeTypeSelector) === 'buy' ? 'bid' : 'ask'
  const symbol = getSymbolFromParts([base, quote])
  const filledSymbol = useRef(priceSelector(getState()) ? symbol : undefined)
  const tickerList = useMemo((): TickerList => [[base, quote]], [base, quote])
  useSubscribeTickerList({ tickerList, enabled: true })

  useEffect(() => {
    if (filledSymbol.current === symbol) return undefined
    const subscription = getTickerStream(symbol, { subscribeTo: [side] }).subscribe(ticker => {
      const price = ticker?.[side]
      if (!price || filledSymbol.current === symbol) return
      filledSymbol.current = symbol
      if (!priceSelector(getState())) dispatch(setPrice(new NumberValue(price)))
    })
    return () => subscription.unsubscribe()
  }, [dispatch, getState, symbol, side])
}
