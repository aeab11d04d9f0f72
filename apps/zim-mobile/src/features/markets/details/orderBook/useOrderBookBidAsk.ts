import { useState } from 'react'
import { useConstCallback } from '@veltra/design/hooks'
import type { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { useOrderBookListener } from '@veltra/market-data/orderBook/useOrderBookListener'

interface BestPrices {
  /** The market that they belong to. */
  bookKey: string
  bid?: number
  ask?: number
}

/** The best prices of a market's book, absent until they are known. Who needs them once only stops after that. */
export const useOrderBookBidAsk = (base: string, quote: string, instrument?: string) => {
  const bookKey = instrument ?? base + quote
  const [latest, setLatest] = useState<BestPrices>()
  const listener = useConstCallback((book: OrderBook) =>
    setLatest({ bookKey, bid: book.getBestBid(), ask: book.getBestAsk() }),
  )
  const subscription = useOrderBookListener({ market: { base, quote, instrument }, listener })
  const { bid, ask } = latest?.bookKey === bookKey ? latest : {}
  return { bid, ask, ...subscription }
}
