import { useInfiniteQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { queryClient } from '@veltra/api/queryClient'
import { useToday } from '@veltra/app-shared/formatting/today'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { groupHistoryItems } from '@veltra/futures/history/groupHistoryItems'
import { createHistoryGroup, type HistoryGroup } from '../historyGroups'
import { useNews } from '../lists/useNews'
import { transformInternalApiOrder } from '../openOrders/fromInternalApi'
import type { ClosedOrderWithAssets } from '../order'
import type { OrderHistoryData, OrderHistoryPage } from './historyPage'
import {
  fetchNewlyClosedOrders,
  fetchOrderHistoryInfiniteQuery,
  orderHistoryOptions,
} from './orderHistoryQuery'

export interface OrdersHistoryOptions {
  readonly enabled?: boolean
  /** Milliseconds. */
  readonly refetchInterval?: number
  readonly notifyOnChangeProps?: 'all' | ('data' | 'isLoading' | 'isFetching' | 'isError' | 'hasNextPage')[]
}

export interface OrdersHistory {
  readonly data: OrderHistoryData | undefined
  readonly isLoading: boolean
  readonly isFetching: boolean
  readonly isError: boolean
  readonly hasNextPage: boolean
  readonly refetch: () => unknown
  readonly flatOrderHistory: readonly ClosedOrderWithAssets[]
  readonly groupedOrderHistory: readonly HistoryGroup<ClosedOrderWithAssets>[]
  readonly onFetchMore: () => void
  /** Loads what was closed since. */
  readonly fetchNewData: () => Promise<void>
  readonly isFetchingNewItems: boolean
}

const readPages = new WeakMap<OrderHistoryPage, readonly ClosedOrderWithAssets[]>()

/** Orders keep their identity while further pages come, so that no row is drawn again. */
const readPage = (page: OrderHistoryPage) => {
  const orders = readPages.get(page) ?? transformInternalApiOrder(page.closed)
  readPages.set(page, orders)
  return orders
}

/** The user's closed spot and margin orders, the last close first. */
export const useOrdersHistory = (options: OrdersHistoryOptions = {}): OrdersHistory => {
  const query = useInfiniteQuery({ ...orderHistoryOptions, ...options }, queryClient)
  const { data, isLoading, isFetching, isError, hasNextPage, refetch, fetchNextPage } = query
  const flatOrderHistory = useMemo(() => data?.pages.flatMap(readPage) ?? EMPTY_ARRAY, [data])
  const today = useToday()
  const lastClose = data?.pages[0]?.closed[0]?.close_time
  const news = useNews(() =>
    lastClose ? fetchNewlyClosedOrders(lastClose) : fetchOrderHistoryInfiniteQuery(),
  )
  const groupedOrderHistory = useMemo(
    () => groupHistoryItems(flatOrderHistory, ({ openedTime }) => openedTime, createHistoryGroup, today),
    [flatOrderHistory, today],
  )
  return {
    data,
    isLoading,
    isFetching,
    isError,
    hasNextPage,
    refetch,
    flatOrderHistory,
    groupedOrderHistory,
    onFetchMore: () => {
      // A list says again and again that its end shows, and each question would abandon the one before.
      if (hasNextPage) void fetchNextPage({ cancelRefetch: false })
    },
    ...news,
  }
}

const MOST_RECENT = 3

/** The last three. */
export const useRecentlyClosedOrders = () => {
  const enabled = useSelector(isAuthenticatedSelector)
  const { isLoading, isError, refetch, flatOrderHistory } = useOrdersHistory({ enabled })
  const recentlyClosedOrders = useMemo(() => flatOrderHistory.slice(0, MOST_RECENT), [flatOrderHistory])
  return { isLoading, isError, refetch, recentlyClosedOrders }
}

export const useSingleClosedOrder = ({ orderId, ...options }: { orderId: string } & OrdersHistoryOptions) => {
  const { flatOrderHistory, ...history } = useOrdersHistory(options)
  return { ...history, order: flatOrderHistory.find(order => order.orderId === orderId) }
}
