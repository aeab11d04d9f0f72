import { createAction } from '@veltra/framework/createAction'
import type { FuturesHistoryOrder } from '../symbols/orderHistory'
import type { AccountLogEntry, OrdersHistoryGroup } from './state'

export const fetchFuturesOrdersHistory = createAction('FUTURES_ORDERS_HISTORY/FETCH')
export const loadMoreFuturesOrdersHistory = createAction('FUTURES_ORDERS_HISTORY/FETCH_MORE')
export const setFuturesOrdersHistory = createAction(
  'FUTURES_ORDERS_HISTORY/SET',
  (ordersHistory?: readonly FuturesHistoryOrder[] | null) => ({ ordersHistory }),
)
export const setLastContinuationToken = createAction(
  'FUTURES_ORDERS_HISTORY_PAGING_TOKEN/SET',
  (continuationToken: string | null) => ({ continuationToken }),
)
export const setGroupedFuturesOrdersHistory = createAction(
  'FUTURES_ORDERS_HISTORY/SET_GROUPED',
  (groupedOrders?: readonly OrdersHistoryGroup[] | null) => ({ groupedOrders }),
)

export const fetchFuturesAccountLog = createAction(
  'FUTURES/HISTORY/FETCH_ACCOUNT_LOG',
  (assetName: string) => ({ assetName, loadMore: false }),
)
export const loadMoreFuturesAccountLog = createAction(
  'FUTURES/HISTORY/LOAD_MORE_ACCOUNT_LOG',
  (assetName: string) => ({ assetName, loadMore: true }),
)
/** Without a type all are shown. */
export const setFuturesHistoryTypeFilter = createAction(
  'FUTURES/HISTORY/SET_TYPE_FILTER',
  (type?: string) => ({ type }),
)
export const setFuturesAccountLog = createAction(
  'FUTURES/HISTORY/SET_ACCOUNT_LOG',
  (logs: readonly AccountLogEntry[], assetName: string, loadedMore: boolean) => ({
    logs,
    assetName,
    loadedMore,
  }),
)
