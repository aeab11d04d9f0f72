import { useEffect, useMemo, useState } from 'react'
import { NumberValue } from '@veltra/framework/NumberValue'
import { orderBookService } from '@veltra/market-data/orderBook/service'
import { useIsTickerLive } from '@veltra/market-data/tickers/hooks'
import type { TickerList } from '@veltra/market-data/tickers/tickerList'
import type { TradeDetails } from './draft/TradeDetails'
import { checkSweep, type FatFinger } from './fatFinger'

type Order = Parameters<typeof checkSweep>[0] &
  Pick<TradeDetails, 'base' | 'quote'> & { readonly instrument?: string }

interface SweepCheck {
  /** What the order is likely to come to, if it would sweep the book. */
  readonly fatFinger: FatFinger | null
  /** `blind`: nobody can tell at which price the order trades. */
  readonly state: 'checking' | 'checked' | 'blind'
  /** What can't be had: the book, or a price of now. */
  readonly missing?: 'noBook' | 'oldPrice'
}

/** For a book or a price that should have been there before. */
const PATIENCE_IN_MS = 5000

/** The book moves with the market, so an order that follows it comes to as much more or less. */
const moveWith = (fatFinger: FatFinger, now: number, before: number): FatFinger => {
  if (now === before || !before) return fatFinger
  const move = (value: number) => new NumberValue(value).multiply(now).divide(before).toNumber()
  const { averageEntryPrice, expectedLoss } = fatFinger
  return { ...fatFinger, averageEntryPrice: move(averageEntryPrice), expectedLoss: move(expectedLoss) }
}

/** An order at market trades at the price of now, which one that was kept while the app was away need not be. */
const useKnowsPrice = (order: Order) => {
  const { base, quote, instrument } = order
  const tickerList = useMemo(
    (): TickerList => [instrument ? [instrument] : [base, quote]],
    [base, quote, instrument],
  )
  const isAtMarket = order.orderType === 'market'
  const isLive = useIsTickerLive({ tickerList, enabled: isAtMarket })
  return isLive || !isAtMarket
}

/** Whether something has lasted longer than one should wait for it. */
const useIsOverdue = (isWaiting: boolean) => {
  const [isOverdue, setIsOverdue] = useState(false)
  useEffect(() => {
    if (!isWaiting) return undefined
    const timer = setTimeout(() => setIsOverdue(true), PATIENCE_IN_MS)
    return () => {
      clearTimeout(timer)
      setIsOverdue(false)
    }
  }, [isWaiting])
  return isWaiting && isOverdue
}

/** Checks an order under review against the book, once, and whether its price is of now. Nothing may be confirmed before. */
export const useSweepCheck = (order: Order): SweepCheck => {
  const [reviewed] = useState(order)
  const [found, setFound] = useState(() => checkSweep(reviewed, orderBookService.getOrderBook(reviewed)))
  const hasBook = found !== undefined
  const hasPrice = useKnowsPrice(reviewed)
  const isChecked = hasBook && hasPrice
  const isBlind = useIsOverdue(!isChecked)

  useEffect(
    () =>
      hasBook
        ? undefined
        : orderBookService.subscribeBook(reviewed, undefined, book => setFound(checkSweep(reviewed, book))),
    [reviewed, hasBook],
  )
  return {
    fatFinger: found ? moveWith(found, order.price, reviewed.price) : null,
    state: isChecked ? 'checked' : isBlind ? 'blind' : 'checking',
    missing: isBlind ? (hasPrice ? 'noBook' : 'oldPrice') : undefined,
  }
}

/** For who only warns of a sweep. */
export const useFatFingerDetails = (order: Order) => useSweepCheck(order).fatFinger
