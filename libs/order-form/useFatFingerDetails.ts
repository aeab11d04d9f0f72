import { useEffect, useState } from 'react'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { determineFatFinger, type FatFinger } from './fatFinger'
import type { TradeDetails } from './draft/TradeDetails'

type Order = NonNullable<Parameters<typeof determineFatFinger>[0]> &
  Pick<TradeDetails, 'base' | 'quote'> & { readonly instrument?: string }

/** The warning of an order that would sweep the book, as the book stands when the review begins. */
export const useFatFingerDetails = (order: Order) => {
  const [reviewed] = useState(order)
  const [details, setDetails] = useState<FatFinger | null>()
  const isKnown = details !== undefined
  useEffect(() => {
    if (isKnown) return undefined
    return orderBookService.subscribeBook(reviewed, undefined, book => {
      if (book.isInitialized) setDetails(determineFatFinger(reviewed, book))
    })
  }, [reviewed, isKnown])
  return details ?? null
}
