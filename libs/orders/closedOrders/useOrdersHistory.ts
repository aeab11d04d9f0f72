import { toCome } from '@veltra/framework/toCome'
import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import type { HistoryGroup } from '../historyGroups'
import type { ClosedOrderWithAssets } from '../order'

export interface OrdersHistoryOptions {
  readonly enabled?: boolean
  /** Milliseconds. */
  readonly refetchInterval?: number
  readonly notifyOnChangeProps?: 'all' | ('data' | 'isLoading' | 'isFetching' | 'isError' | 'hasNextPage')[]
}

export interface OrdersHistory {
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

const NOT_LOADED: OrdersHistory = {
  isLoading: false,
  isFetching: false,
  isError: false,
  hasNextPage: false,
  refetch: () => undefined,
  flatOrderHistory: EMPTY_ARRAY,
  groupedOrderHistory: EMPTY_ARRAY,
  onFetchMore: () => undefined,
  fetchNewData: async () => undefined,
  isFetchingNewItems: false,
}

/** The user's closed spot and margin orders, the last close first. */
export const useOrdersHistory = toCome(
  'The closed orders',
  (_options: OrdersHistoryOptions = {}): OrdersHistory => NOT_LOADED,
)

/** The last three. */
export const useRecentlyClosedOrders = () => {
  const { isLoading, flatOrderHistory } = useOrdersHistory()
  return { isLoading, recentlyClosedOrders: flatOrderHistory.slice(0, 3) }
}

export const useSingleClosedOrder = ({ orderId, ...options }: { orderId: string } & OrdersHistoryOptions) => {
  const { flatOrderHistory, ...history } = useOrdersHistory(options)
  return { ...history, order: flatOrderHistory.find(order => order.orderId === orderId) }
}
