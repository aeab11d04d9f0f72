import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import { useTicker } from '@veltra/market-data/tickers'
import { setPrice } from '@veltra/orders/form/actions'
import { tradeTypeSelector } from '@veltra/orders/form/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Keeps the price of the form at that of the market: who buys pays the ask, who sells gets the bid. */
export const useMarketPrice = (base: string, quote: string, enabled = true) => {
  const dispatch = useDispatch()
  const tradeType = useSelector(tradeTypeSelector)
  const { bid, ask } =
    useTicker(base, quote, {
      subscribeTo: ['bid', 'ask'],
      enabled,
      throttleMs: DEFAULT_THROTTLE_MS,
    }) ?? {}
  const price = tradeType === 'buy' ? ask : bid

  const follow = useEffectEvent(() => {
    if (price && enabled) dispatch(setPrice(new NumberValue(price), true))
  })
  useEffect(() => follow(), [price, tradeType, enabled])
  return { bid, ask }
}
