import type { InfiniteData } from '@tanstack/react-query'
import type { FuturesApiService } from '@veltra/futures/api/FuturesApiService'
import { addNewest } from '@veltra/futures/history/addNewest'
import type { FuturesInstrument } from '@veltra/market-data/futures'
import { transformFutureHistoricTrade } from '@veltra/futures/symbols/transforms'
import { addBaseAndQuoteToTrades } from '@veltra/orders/trades/transforms'

export type TradesPage = Awaited<ReturnType<FuturesApiService['getTradesHistory']>>
export type TradesPages = InfiniteData<TradesPage, string | undefined>

type TradeElement = TradesPage['elements'][number]

/** Keys of the cache: the pages that the user has loaded, and what is newer than a moment. */
export const FUTURES_TRADES_KEY = ['futuresTradeHistory']
export const getNewTradesKey = (sinceInMs: number) => ['futuresTradeHistoryNewItems', String(sinceInMs)]

const getExecution = ({ event }: TradeElement) => event?.execution?.execution
const getId = (element: TradeElement) => getExecution(element)?.uid

export const getNewestTime = (pages?: TradesPages) => {
  const [newest] = pages?.pages[0]?.elements ?? []
  return newest && getExecution(newest)?.timestamp
}

/** Puts newer trades before those that are there. */
export const addNewTrades = (pages: TradesPages | undefined, news: TradesPage): TradesPages | undefined => {
  const [first, ...others] = pages?.pages ?? []
  if (!pages || !first || news.elements.length === 0) return pages
  const elements = addNewest(news.elements, first.elements, getId)
  if (elements === news.elements) return { pages: [news], pageParams: pages.pageParams.slice(0, 1) }
  return { ...pages, pages: [{ ...first, elements: [...elements], len: elements.length }, ...others] }
}

type Instruments = Readonly<Record<string, FuturesInstrument>>

/** Without those of markets that are no longer listed. */
export const readTrades = (pages: TradesPages | undefined, instruments: Instruments) => {
  const trades = (pages?.pages ?? [])
    .flatMap(({ elements }) => elements)
    .flatMap(element => {
      const execution = getExecution(element)
      const instrument = execution && instruments[execution.order.tradeable]
      return instrument ? [transformFutureHistoricTrade(execution, instrument)] : []
    })
  return addBaseAndQuoteToTrades(trades)
}
