import type { InfiniteData } from '@tanstack/react-query'
import { differenceBy } from 'es-toolkit/array'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { getOrderHistoryCacheKeys } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { addNewest } from '@veltra/futures/history/addNewest'

/** Closed orders as the exchange tells them, the last close first. */
export interface OrderHistoryPage {
  readonly closed: readonly InternalApiOrder[]
  /** How many there are at the exchange. */
  readonly close_count?: number
}

/** Where a page begins: after the order of this id. */
export interface NextPage {
  readonly close_end: string
  readonly close_count: number
}

export type OrderHistoryData = InfiniteData<OrderHistoryPage, NextPage | undefined>

export const CLOSED_ORDERS = { open: false, close: true, preferred_asset_name: 'new' } as const
/** The one entry of the closed orders in the query cache. */
export const ORDER_HISTORY_KEY = getOrderHistoryCacheKeys({ query: CLOSED_ORDERS })

export const getHeldHistory = () => queryClient.getQueryData<OrderHistoryData>(ORDER_HISTORY_KEY)

export const getId = ({ transaction_id }: InternalApiOrder) => String(transaction_id)

export const getNextPageParam = (
  { closed: newest }: OrderHistoryPage,
  pages: readonly OrderHistoryPage[],
): NextPage | undefined => {
  const orders = pages.flatMap(({ closed }) => closed)
  const last = orders.at(-1)
  if (!last || newest.length === 0 || orders.length >= (pages[0]?.close_count ?? 0)) return undefined
  return { close_end: getId(last), close_count: 31 }
}

/** What follows this place, if it is held. Closed orders don't change, so that a reload needs only the new ones. */
export const getHeldPage = ({ close_end, close_count }: NextPage): OrderHistoryPage | undefined => {
  const pages = getHeldHistory()?.pages ?? []
  const orders = pages.flatMap(({ closed }) => closed)
  const start = orders.findIndex(order => getId(order) === close_end) + 1
  const closed = start > 0 ? orders.slice(start, start + close_count) : []
  return closed.length > 0 ? { ...pages[0], closed } : undefined
}

/** Puts newly closed orders before those that are held. */
export const addNewOrders = (history: OrderHistoryData, news: OrderHistoryPage): OrderHistoryData => {
  const [first, ...later] = history.pages
  if (!first || news.closed.length === 0) return history
  const closed = addNewest(news.closed, first.closed, getId)
  const added = differenceBy(news.closed, first.closed, getId).length
  // An answer may count only what it was asked for.
  const close_count = Math.max(news.close_count ?? 0, (first.close_count ?? 0) + added)
  const page = { ...first, closed, close_count }
  return closed === news.closed
    ? { pages: [page], pageParams: history.pageParams.slice(0, 1) }
    : { ...history, pages: [page, ...later] }
}
