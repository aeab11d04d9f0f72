import type { Sum } from '@veltra/framework/sum'
import type { ClosedOrderWithAssets, OpenOrder } from '@veltra/orders/order'

export type OpenOrdersEntry =
  | { kind: 'openHeader' | 'recentHeader' | 'empty' | 'recentFailure'; id: string }
  | { kind: 'openSkeleton' | 'recentSkeleton'; id: string }
  | { kind: 'openFailure'; id: string; source: 'spot' | 'futures' }
  | { kind: 'open'; id: string; order: OpenOrder }
  | { kind: 'closed'; id: string; order: ClosedOrderWithAssets }

interface OpenOrders {
  openOrders: readonly OpenOrder[]
  count: Pick<Sum<'spot' | 'futures'>, 'lacks' | 'isLoading'>
}

interface Orders extends OpenOrders {
  recentOrders: readonly ClosedOrderWithAssets[]
  areRecentOrdersLoading: boolean
  haveRecentOrdersFailed: boolean
}

const SKELETONS = [1, 2, 3]
const RECENT_HEADER: OpenOrdersEntry = { kind: 'recentHeader', id: 'recentOrdersHeader' }

/** The list isn't empty before all venues have said so. */
const getRows = ({ openOrders, count }: OpenOrders): OpenOrdersEntry[] => {
  const skeletons = count.isLoading ? SKELETONS.slice(0, openOrders.length > 0 ? 1 : undefined) : []
  const rows: OpenOrdersEntry[] = [
    ...openOrders.map(order => ({ kind: 'open' as const, id: `order-${order.orderId}`, order })),
    ...skeletons.map(row => ({ kind: 'openSkeleton' as const, id: `OPEN_ORDERS_SKELETON-${row}` })),
    ...count.lacks.map(source => ({
      kind: 'openFailure' as const,
      id: `OPEN_ORDERS_FAILURE-${source}`,
      source,
    })),
  ]
  return rows.length > 0 ? rows : [{ kind: 'empty', id: 'EMPTY_STATE' }]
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

/**
 * The open orders and those that were closed last, as one list with its headers. What it lacks beside its open orders is said
 * above them.
 */
export const getOpenOrdersEntries = (orders: Orders): readonly OpenOrdersEntry[] => {
  const { openOrders, count } = orders
  const recent = getRecentEntries(orders)
  const open = openOrders.length > 0 ? { openOrders, count: { ...count, lacks: [] } } : orders
  return [...getOpenEntries(open), ...(recent.length > 0 ? [RECENT_HEADER, ...recent] : [])]
}
