import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { STORAGE_KEY_LAST_INSUFICIENT_MARGIN_BANNER_DISMISSED_DATE as LAST_NOTICE } from '@veltra/app-shared/storageKeys'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { syncStorageService } from '@veltra/framework/storage'
import { transformClosedOrdersCollectionFromInternalApi } from '../openOrders/fromInternalApi'
import {
  INSUFFICIENT_MARGIN_REASON,
  showBundledOrderInsufficientMarginToast,
  showSingleOrderInsufficientMarginToast,
  TOLD_BY_FEED,
} from '../openOrders/notices'
import { getHeldHistory } from './historyPage'

/** Since when orders are news to the user, by the exchange's clock; 0 when all of them are. */
const getStartOfNews = (lastKnownClose: number) => {
  const lastNotice = syncStorageService.getNumber(LAST_NOTICE)
  if (lastNotice !== undefined) return lastNotice
  if (lastKnownClose) syncStorageService.set(LAST_NOTICE, lastKnownClose)
  return lastKnownClose
}

/** Tells of orders that the exchange has closed for their margin since the history was loaded last. */
export const notifyUserIfOrderWasClosedDueToInsuficientMargin = ({
  newFetchedOrders,
}: {
  newFetchedOrders: readonly InternalApiOrder[]
}) => {
  const held = getHeldHistory()?.pages[0]
  if (!held) return
  const start = getStartOfNews(Number(held.closed[0]?.close_time ?? 0) * 1000)
  const orders = Object.values(transformClosedOrdersCollectionFromInternalApi(newFetchedOrders)).filter(
    ({ closedTime, reason }) => reason === INSUFFICIENT_MARGIN_REASON && closedTime.getTime() >= start,
  )
  const [first] = orders
  if (!first) return
  ToastService.takeBack(TOLD_BY_FEED)
  if (orders.length > 1) void showBundledOrderInsufficientMarginToast(orders.length)
  else void showSingleOrderInsufficientMarginToast(first.description)
  // The device's clock may be minutes behind, and would make news of them again.
  syncStorageService.set(LAST_NOTICE, Math.max(...orders.map(({ closedTime }) => closedTime.getTime())) + 1)
}
