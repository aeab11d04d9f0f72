import { useMemo } from 'react'
import { useOrderBookListener } from '@veltra/market-data/orderBook/useOrderBookListener'
import { useSubscribeTickerList } from '@veltra/market-data/tickers/hooks'
import type { TickerList } from '@veltra/market-data/tickers/tickerList'

const ignore = () => undefined

/** Has the order book and the last price at hand when an order is checked, without a render for each of their changes. */
export const useKeepMarketLive = (instrument = '') => {
  useOrderBookListener({ market: { base: '', quote: '', instrument }, listener: ignore })
  const tickerList = useMemo((): TickerList => [[instrument]], [instrument])
  useSubscribeTickerList({ tickerList, enabled: !!instrument })
}
