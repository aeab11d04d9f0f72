import { useState } from 'react'
import { isMarketOrderType } from '@veltra/app-shared/utils/orders'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { estimateAt, followsMarket } from '@veltra/orders/form/estimateAt'
import { PAUSE_IN_MS, useIsSetOff } from '../../../hooks/useIsSetOff'

/** In per cent: what the user has to be told, as the price that they have read is no longer a good guess. */
const JUMP = 2

/** By how many per cent a price has changed; nothing while it is about the same. */
export const getJump = (before: number, now: number | undefined) => {
  const change = now && before ? Math.abs(now / before - 1) * 100 : 0
  return change < JUMP ? undefined : change
}

/**
 * What a reviewed order comes to by now. An order at market follows the market until it is sent; what is sent stays as it
 * was reviewed.
 */
export const useLiveEstimate = (order: TradeDetails | undefined, isSent: boolean) => {
  const { base = '', quote = '', tradeType } = order ?? {}
  const isAtMarket = !!order && followsMarket(order)
  // An order whose price the market has reached already trades at the market's price, too.
  const isGoingOut = useIsSetOff(order, !!order && !isSent && isMarketOrderType(order.orderType))
  const isFollowing = !isSent && (isAtMarket || isGoingOut)
  const ticker = useTicker(base, quote, {
    subscribeTo: ['bid', 'ask'],
    enabled: isFollowing,
    throttleMs: PAUSE_IN_MS,
  })
  const current = isFollowing ? ticker?.[tradeType === 'buy' ? 'ask' : 'bid'] : undefined
  const [price, setPrice] = useState(current)
  // Until the order is sent, the market may also leave the price that it has reached.
  const latest = current ?? (isFollowing || isSent ? price : undefined)
  if (latest !== price) setPrice(latest)
  const estimate = order && price ? estimateAt(order, price) : order
  return {
    // What an order waits for stays what it was.
    estimate: order && estimate && !isAtMarket ? { ...estimate, price: order.price } : estimate,
    /** In per cent, since the review was opened; nothing while the price is about the same. */
    jump: isAtMarket ? getJump(order.price, price) : undefined,
  }
}
