import { useEffect, useState } from 'react'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { determineFatFinger, type FatFinger } from '@veltra/orders/form/fatFinger'
import type { TradeDetails } from '@veltra/orders/form/TradeDetails'

type Order = Parameters<typeof determineFatFinger>[0] &
  Pick<TradeDetails, 'base' | 'quote'> & { readonly instrument?: string }

/** The warning of an order that would sweep the book, as the book stands when the user begins to review the order. */
export const useFatFingerDetails = (order: Order) => {
  const [details, setDetails] = useState<FatFinger | null>(null)
  const [reviewed] = useState(order)
  useEffect(() => {
    let stop = () => undefined as void
    let isKnown = false
    stop = orderBookService.subscribeBook(reviewed, undefined, book => {
      if (isKnown || !book.isInitialized) return
      isKnown = true
      setDetails(determineFatFinger(reviewed, book))
      setTimeout(() => stop())
    })
    return () => stop()
  }, [reviewed])
  return details
}
