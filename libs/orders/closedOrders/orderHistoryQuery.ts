import { toCome } from '@veltra/framework/toCome'

export { getOrderHistoryCacheKeys } from '@veltra/api/operations/orders'

export const MAX_ORDERS_PER_PAGE = 30

/** Loads the closed orders anew, for whoever shows them. */
export const fetchOrderHistoryInfiniteQuery = toCome('The closed orders, loaded anew', (): void => undefined)
