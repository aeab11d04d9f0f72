import { useEffect, useState } from 'react'
import { useSight } from '@veltra/navigation/sight'
import type { BookMarket } from './messages'
import type { BookListener, BookOptions } from './OrderBookService'
import { orderBookService } from './service'

interface OrderBookSubscription {
  market: BookMarket
  options?: BookOptions
  /** Must keep its identity while it means the same. */
  listener: BookListener
}

/**
 * Follows a market's order book while the screen is mounted. Below another screen it says nothing, and then begins with the
 * book as it is. Who needs one book only stops after it.
 */
export const useOrderBookListener = ({ market, options, listener }: OrderBookSubscription) => {
  const [isOn, setIsOn] = useState(true)
  const isSeen$ = useSight()
  const { base, quote, instrument } = market
  const depth = options?.depth

  useEffect(() => {
    if (!isOn) return undefined
    const book = { base, quote, instrument }
    let isSeen = true
    const leave = orderBookService.subscribeBook(book, { depth }, news => isSeen && listener(news))
    const sight = isSeen$.subscribe(next => {
      const news = next && !isSeen && orderBookService.getOrderBook(book)
      isSeen = next
      if (news) listener(news)
    })
    return () => {
      sight.unsubscribe()
      leave()
    }
  }, [isOn, base, quote, instrument, depth, listener, isSeen$])

  return { isOn, start: () => setIsOn(true), stop: () => setIsOn(false) }
}
