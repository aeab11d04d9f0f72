import { useMemo } from 'react'
import { useSubscribeTickerList } from '@veltra/market-data/tickers/hooks'
import type { TickerList } from '@veltra/market-data/tickers/tickerList'
import { useLiveBook } from '@veltra/order-form/useLiveBook'

/** Has the order book and the last price at hand when an order is checked, without a render for each of their changes. */
export const useKeepMarketLive = (instrument = '') => {
  useLiveBook({ base: '', quote: '', instrument })
  const tickerList = useMemo((): TickerList => [[instrument]], [instrument])
  useSubscribeTickerList({ tickerList, enabled: !!instrument })
}
