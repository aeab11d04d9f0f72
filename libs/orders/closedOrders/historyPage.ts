import type { InfiniteData } from '@tanstack/react-query'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { getOrderHistoryCacheKeys } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'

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

/**
 * Puts newly closed orders before those that are held. When none of them is known, more may have been closed than came,
 * and the history begins anew with them, so that paging brings the rest.
 */
export const addNewOrders = (history: OrderHistoryData, news: OrderHistoryPage): OrderHistoryData => {
  const [first, ...later] = history.pages
  if (!first || news.closed.length === 0) return history
  const newIds = new Set(news.closed.map(getId))
  const known = first.closed.filter(order => !newIds.has(getId(order)))
  const isContinuous = known.length < first.closed.length
  const page = {
    ...first,
    closed: isContinuous ? [...news.closed, ...known] : news.closed,
    // An answer may count only what it was asked for.
    close_count: Math.max(
      news.close_count ?? 0,
      (first.close_count ?? 0) + news.closed.length + known.length - first.closed.length,
    ),
  }
  return isContinuous
    ? { ...history, pages: [page, ...later] }
    : { pages: [page], pageParams: history.pageParams.slice(0, 1) }
}
