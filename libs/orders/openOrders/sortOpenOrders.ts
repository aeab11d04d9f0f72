import { orderBy } from 'es-toolkit/array'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { SortDirection } from '@veltra/market-data/collections'
import type { TickerMap } from '@veltra/market-data/tickers/Ticker'
import { getSymbolFromParts, type TickerListEntry } from '@veltra/market-data/tickers/tickerList'
import type { TradingFilters } from '../filters/state'
import type { OpenOrder } from '../order'
import { getOrderDistanceToMarketPrice } from '../rows/orderPrice'

type SortBy = TradingFilters['openOrdersSortBy']

const getAssets = ({ pair }: OpenOrder) => pair.split('/') as [string, string]

/** The market in which an order waits. */
export const getTickerOfOrder = (order: OpenOrder): TickerListEntry =>
  order.instrument ? [order.instrument] : getAssets(order)

/** How many per cent the market has to move for the order, and which way; 0 while its price isn't known. */
export const getDistanceOfOrder = (order: OpenOrder, tickers: TickerMap) => {
  const symbol = order.instrument ?? getSymbolFromParts(getAssets(order))
  const { price, price2, triggered } = order
  return getOrderDistanceToMarketPrice(price, price2, tickers[symbol]?.price, triggered)?.toNumber() ?? 0
}

const getBaseName = (order: OpenOrder) => getCommonAssetName(getAssets(order)[0])

/** Of equal orders, the one that came first stays first. */
export const sortOpenOrders = (
  orders: readonly OpenOrder[],
  sortBy: SortBy,
  direction: SortDirection,
  tickers?: TickerMap,
) => {
  switch (sortBy) {
    case 'asset':
      return orderBy(orders, [getBaseName], [direction])
    case 'progress':
      return orderBy(orders, [order => order.percentFill ?? 0, getBaseName], [direction, 'asc'])
    case 'distanceToMarket':
      if (tickers)
        return orderBy(orders, [order => Math.abs(getDistanceOfOrder(order, tickers))], [direction])
  }
  return orderBy(orders, [({ openedTime }) => openedTime.getTime()], [direction])
}

/** The codes of what spot and margin orders trade, as they come. */
export const getUniqueAssetsOfOpenOrders = (orders: readonly Partial<Record<'base' | 'quote', string>>[]) => [
  ...new Set(orders.flatMap(({ base, quote }) => [base, quote]).filter(asset => asset !== undefined)),
]
