import { useEffect, useState } from 'react'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import type { TradeDetails } from './draft/TradeDetails'
import { checkSweep, type FatFinger } from './fatFinger'

type Order = Parameters<typeof checkSweep>[0] &
  Pick<TradeDetails, 'base' | 'quote'> & { readonly instrument?: string }

interface SweepCheck {
  /** What the order is likely to come to, if it would sweep the book. */
  readonly fatFinger: FatFinger | null
  /** `blind`: the book can't be had, so that nobody can tell at which price the order trades. */
  readonly state: 'checking' | 'checked' | 'blind'
}

/** For a book that should have been there before. */
const PATIENCE_IN_MS = 5000

/** Checks an order under review against the book, once. Nothing may be confirmed before. */
export const useSweepCheck = (order: Order): SweepCheck => {
  const [reviewed] = useState(order)
  const [found, setFound] = useState(() => checkSweep(reviewed, orderBookService.getOrderBook(reviewed)))
  const [isBlind, setIsBlind] = useState(false)
  const isChecked = found !== undefined

  useEffect(() => {
    if (isChecked) return undefined
    const timer = setTimeout(() => setIsBlind(true), PATIENCE_IN_MS)
    const leave = orderBookService.subscribeBook(reviewed, undefined, book =>
      setFound(checkSweep(reviewed, book)),
    )
    return () => {
      clearTimeout(timer)
      leave()
    }
  }, [reviewed, isChecked])
  return { fatFinger: found ?? null, state: isChecked ? 'checked' : isBlind ? 'blind' : 'checking' }
}
