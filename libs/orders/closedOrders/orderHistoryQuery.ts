import { infiniteQueryOptions } from '@tanstack/react-query'
import { getOrderHistory } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { notifyUserIfOrderWasClosedDueToInsuficientMargin } from './closedForMargin'
import {
  addNewOrders,
  CLOSED_ORDERS,
  getHeldPage,
  getId,
  getNextPageParam,
  ORDER_HISTORY_KEY,
  type NextPage,
  type OrderHistoryData,
  type OrderHistoryPage,
} from './historyPage'

export { getOrderHistoryCacheKeys } from '@veltra/api/operations/orders'

export const MAX_ORDERS_PER_PAGE = 30

const fetchPage = async (
  part: { close_start?: string; close_end?: string; close_count?: number } = {},
): Promise<OrderHistoryPage> => {
  const { data } = await getOrderHistory({
    query: { close_count: MAX_ORDERS_PER_PAGE, ...part, ...CLOSED_ORDERS },
  })
  // The exchange may repeat the order that `close_end` names.
  const closed = (data.result.closed ?? []).filter(order => getId(order) !== part.close_end)
  const page = { ...data.result, closed }
  notifyUserIfOrderWasClosedDueToInsuficientMargin({ newFetchedOrders: page.closed })
  return page
}

export const fetchOrderHistoryQueryFn = ({ pageParam }: { pageParam?: NextPage }) => fetchPage(pageParam)

export const orderHistoryOptions = infiniteQueryOptions({
  queryKey: ORDER_HISTORY_KEY,
  queryFn: ({ pageParam }) =>
    (pageParam && getHeldPage(pageParam)) ?? fetchOrderHistoryQueryFn({ pageParam }),
  initialPageParam: undefined as NextPage | undefined,
  getNextPageParam,
})

/** Loads the closed orders anew, for whoever shows them. A failure stays in the cache, where their screens see it. */
export const fetchOrderHistoryInfiniteQuery = () =>
  queryClient.infiniteQuery({ ...orderHistoryOptions }).catch(() => undefined)

const NEWS_STAY_FRESH_MS = 5000

/** Adds the orders that were closed since then. */
export const fetchNewlyClosedOrders = async (sinceUnixSeconds: string) => {
  const news = await queryClient.query({
    queryKey: [`spotOrderHistory_newItems_${sinceUnixSeconds}`],
    // Orders of one moment may come apart.
    queryFn: () => fetchPage({ close_start: String(Number(sinceUnixSeconds) - 1) }),
    staleTime: NEWS_STAY_FRESH_MS,
  })
  queryClient.setQueryData<OrderHistoryData>(
    ORDER_HISTORY_KEY,
    history => history && addNewOrders(history, news),
  )
}
