import { useEffect, useMemo, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { useSubscribeTickerList } from '@veltra/market-data/tickers/hooks'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import { getSymbolFromParts, type TickerList } from '@veltra/market-data/tickers/tickerList'
import { setPrice } from '@veltra/order-form/draft/actions'
import { orderFormSelector } from '@veltra/order-form/draft/selectors'

/**
 * Suggests the market's best price where the pair's form has no limit price, also in each new form that takes its place. A
 * price that the user clears stays away. The suggestion follows the market until the user touches it.
 */
export const useFillLimitPrice = (base: string, quote: string) => {
  const { dispatch, getState } = useStore<RootState>()
  const pair = base + quote
  const symbol = getSymbolFromParts([base, quote])
  const side = useSelector((state: RootState) =>
    orderFormSelector(state, { pair }).tradeType === 'buy' ? 'bid' : 'ask',
  )
  // A new form gets its price at once, and not only when the market moves.
  const isAwaited = useSelector((state: RootState) => {
    const { price, followsMarket } = orderFormSelector(state, { pair })
    return !price && followsMarket
  })
  const filledPair = useRef<string>(undefined)
  const tickerList = useMemo((): TickerList => [[base, quote]], [base, quote])
  useSubscribeTickerList({ tickerList, enabled: true })

  useEffect(() => {
    const subscription = getTickerStream(symbol, { subscribeTo: [side] }).subscribe(ticker => {
      const best = ticker?.[side]
      if (!best) return
      const { price, followsMarket } = orderFormSelector(getState(), { pair })
      const isMissing = !price && filledPair.current !== pair
      filledPair.current = pair
      if (isMissing || followsMarket) dispatch(setPrice(pair, new NumberValue(best), true))
    })
    return () => subscription.unsubscribe()
  }, [dispatch, getState, pair, symbol, side, isAwaited])
}
