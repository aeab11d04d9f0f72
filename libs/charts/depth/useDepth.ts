/*
 * Keeps the newest order book in a ref and turns it into chart data from two sides: when the
 * listener delivers a book, and when another span is chosen. Thanks to the ref a new span is drawn
 * at once, without waiting for the next book.
 */
import { useRef, useState } from 'react'
import { useConstCallback } from '@veltra/design/hooks'
import type { BookMarket } from '@veltra/market-data/orderBook/messages'
import type { OrderBook } from '@veltra/market-data/orderBook/OrderBook'
import { useOrderBookListener } from '@veltra/market-data/orderBook/useOrderBookListener'
import { calculateDepthChartDataByOrderBook, type DepthData } from './depthData'
import { DEFAULT_INITIAL_DEPTH_RANGE } from './DepthButtons'

const BOOK_OPTIONS = { depth: 1000 }
const WHOLE_BOOK = '100'

/** The depth of a market within a span around its mid price, and how far its book reaches. */
export const useDepth = (market: BookMarket) => {
  const [selectedDepth, setSelectedDepth] = useState(DEFAULT_INITIAL_DEPTH_RANGE)
  const [data, setData] = useState<DepthData>()
  const [maxSpan, setMaxSpan] = useState(0)
  const lastBook = useRef<OrderBook>(undefined)

  const draw = (span: string) => {
    const next = calculateDepthChartDataByOrderBook({ orderBook: lastBook.current, selectedDepth: span })
    // A result without points is dropped, so the depth drawn last stays on the screen.
    if (next && next.points.length > 0) setData(next)
  }

  const listener = useConstCallback((orderBook: OrderBook) => {
    lastBook.current = orderBook
    draw(selectedDepth)
    if (maxSpan > 0) return
    // Measured once: the whole book is long.
    const whole = calculateDepthChartDataByOrderBook({ orderBook, selectedDepth: WHOLE_BOOK })
    // Without a mid price `maxSpan` stays 0, and the next book is measured again.
    if (whole?.midPoint !== undefined) setMaxSpan(whole.maxSpan)
  })
  useOrderBookListener({ market, options: BOOK_OPTIONS, listener })

  const selectDepth = (span: string) => {
    setSelectedDepth(span)
    // The state changes only with the next render, so the span is handed over instead of read from
    // `selectedDepth`.
    draw(span)
  }
  return { data, maxSpan, selectedDepth, selectDepth }
}
