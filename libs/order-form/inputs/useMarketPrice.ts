import { useLayoutEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { DEFAULT_THROTTLE_MS } from '@veltra/market-data/constants'
import { useTicker } from '@veltra/market-data/tickers'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { setPrice } from '../draft/actions'
import { orderFormSelector } from '../draft/selectors'

/** Keeps the price of the pair's form at that of the market: who buys pays the ask, who sells gets the bid. */
export const useMarketPrice = (base: string, quote: string, enabled = true) => {
  const dispatch = useDispatch()
  const pair = base + quote
  const tradeType = useSelector((state: RootState) => orderFormSelector(state, { pair }).tradeType)
  const { bid, ask } =
    useTicker(base, quote, {
      subscribeTo: ['bid', 'ask'],
      enabled,
      throttleMs: DEFAULT_THROTTLE_MS,
    }) ?? {}
  const price = tradeType === 'buy' ? ask : bid
  // Another form may take the place of the pair's while the market stands still, as after an order.
  const isFollowing = useSelector((state: RootState) => {
    const form = orderFormSelector(state, { pair })
    return form.followsMarket && !!form.price
  })

  const follow = useEffectEvent(() => {
    if (price && enabled) dispatch(setPrice(pair, new NumberValue(price), true))
  })
  // In a later effect the pair may have another form than the one that was drawn.
  useLayoutEffect(() => follow(), [price, tradeType, enabled, isFollowing])
  return { bid, ask }
}
