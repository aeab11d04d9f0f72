import type { ClosedOrderWithAssets, OpenOrder } from '@veltra/orders/order'

export type OpenOrdersEntry =
  | { kind: 'openHeader' | 'recentHeader' | 'empty' | 'recentFailure'; id: string }
  | { kind: 'openSkeleton' | 'recentSkeleton'; id: string }
  | { kind: 'open'; id: string; order: OpenOrder }
  | { kind: 'closed'; id: string; order: ClosedOrderWithAssets }

interface OpenOrders {
  openOrders: readonly OpenOrder[]
  haveOpenOrdersLoaded: boolean
}

interface Orders extends OpenOrders {
  recentOrders: readonly ClosedOrderWithAssets[]
  areRecentOrdersLoading: boolean
  haveRecentOrdersFailed: boolean
}

const SKELETONS = [1, 2, 3]
const RECENT_HEADER: OpenOrdersEntry = { kind: 'recentHeader', id: 'recentOrdersHeader' }

const getRows = ({ openOrders, haveOpenOrdersLoaded }: OpenOrders): OpenOrdersEntry[] => {
  if (!haveOpenOrdersLoaded)
    return SKELETONS.map(row => ({ kind: 'openSkeleton', id: `OPEN_ORDERS_SKELETON-${row}` }))
  if (openOrders.length === 0) return [{ kind: 'empty', id: 'EMPTY_STATE' }]
  return openOrders.map(order => ({ kind: 'open', id: `order-${order.orderId}`, order }))
}

const getRecentEntries = (orders: Orders): OpenOrdersEntry[] => {
  const { recentOrders, areRecentOrdersLoading, haveRecentOrdersFailed } = orders
  if (areRecentOrdersLoading)
    return SKELETONS.map(row => ({ kind: 'recentSkeleton', id: `ORDERS_HISTORY_SKELETON-${row}` }))
  if (recentOrders.length === 0 && haveRecentOrdersFailed)
    return [{ kind: 'recentFailure', id: 'ORDERS_HISTORY_FAILURE' }]
  return recentOrders.map(order => ({ kind: 'closed', id: `closed-order-${order.orderId}`, order }))
}

/** The open orders below their header. */
export const getOpenEntries = (orders: OpenOrders): readonly OpenOrdersEntry[] => [
  { kind: 'openHeader', id: 'openOrdersHeader' },
  ...getRows(orders),
]

/** The open orders and those that were closed last, as one list with its headers. */
export const getOpenOrdersEntries = (orders: Orders): readonly OpenOrdersEntry[] => {
  const recent = getRecentEntries(orders)
  return [...getOpenEntries(orders), ...(recent.length > 0 ? [RECENT_HEADER, ...recent] : [])]
}
