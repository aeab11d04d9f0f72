import { useEffect, useState } from 'react'
import { NumberValue } from '@veltra/framework/NumberValue'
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

/** The book moves with the market, so an order that follows it comes to as much more or less. */
const moveWith = (fatFinger: FatFinger, now: number, before: number): FatFinger => {
  if (now === before || !before) return fatFinger
  const move = (value: number) => new NumberValue(value).multiply(now).divide(before).toNumber()
  const { averageEntryPrice, expectedLoss } = fatFinger
  return { ...fatFinger, averageEntryPrice: move(averageEntryPrice), expectedLoss: move(expectedLoss) }
}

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
  const fatFinger = found ? moveWith(found, order.price, reviewed.price) : null
  return { fatFinger, state: isChecked ? 'checked' : isBlind ? 'blind' : 'checking' }
}
