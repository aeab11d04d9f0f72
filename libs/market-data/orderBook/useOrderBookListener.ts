import { useEffect, useState } from 'react'
import type { BookMarket } from './messages'
import type { BookListener, BookOptions } from './OrderBookService'
import { orderBookService } from './service'

interface OrderBookSubscription {
  market: BookMarket
  options?: BookOptions
  /** Must keep its identity while it means the same. */
  listener: BookListener
}

/** Follows a market's order book while the screen is mounted. Who needs one book only stops after it. */
export const useOrderBookListener = ({ market, options, listener }: OrderBookSubscription) => {
  const [isOn, setIsOn] = useState(true)
  const { base, quote, instrument } = market
  const depth = options?.depth

  useEffect(
    () =>
      isOn ? orderBookService.subscribeBook({ base, quote, instrument }, { depth }, listener) : undefined,
    [isOn, base, quote, instrument, depth, listener],
  )

  return { isOn, start: () => setIsOn(true), stop: () => setIsOn(false) }
}
