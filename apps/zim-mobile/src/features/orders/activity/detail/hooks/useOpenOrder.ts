import { useSelector } from 'react-redux'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import type { RootState } from '@veltra/framework/state'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import { isFuturesOpenOrdersLoadedSelector } from '@veltra/futures/slice/orders'
import { useSafeGuardOrder } from '@veltra/orders/hooks/useSafeGuardOrder'
import { useMissingItem } from './useMissingItem'

/** Until both kinds of orders are there, nobody can say that one is missing. */
const areOpenOrdersKnownSelector = (state: RootState) =>
  openOrdersWebSocketsHaveLoadedSelector(state) &&
  (isFuturesOpenOrdersLoadedSelector(state) || !isFuturesTradingAllowedToConnectSelector(state))

/** An open order for a screen that shows nothing else, and closes when there is no such order. */
export const useOpenOrder = (orderId: string) => {
  const order = useSafeGuardOrder(orderId)
  const areKnown = useSelector(areOpenOrdersKnownSelector)
  useMissingItem(!order && areKnown, 'Errors.Order_Unknown_order')
  return order
}
