import { useSelector } from 'react-redux'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import type { RootState } from '@veltra/framework/state'
import { useFuturesIsSignInLoading } from '@veltra/futures/hooks/useFuturesIsSignInLoading'
import { isFuturesTradingAllowedToConnectSelector } from '@veltra/futures/slice/access'
import { isFuturesOpenOrdersLoadedSelector } from '@veltra/futures/slice/orders'
import { openOrderLengthSelector } from '@veltra/orders/openOrders/selectors'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'

const areFuturesOrdersOnTheirWay = (state: RootState) =>
  isFuturesTradingAllowedToConnectSelector(state) &&
  !isFuturesOpenOrdersLoadedSelector(state) &&
  !portfolioBalanceFuturesHasErrorSelector(state)

/** Whether the list can be shown. It isn't empty before the futures venue has answered too. */
export const useHaveOpenOrdersLoaded = () => {
  const haveSpotOrdersLoaded = useSelector(openOrdersWebSocketsHaveLoadedSelector)
  const hasOrders = useSelector(openOrderLengthSelector) > 0
  const isSigningIn = useFuturesIsSignInLoading()
  const isWaiting = useSelector(areFuturesOrdersOnTheirWay) || isSigningIn
  return haveSpotOrdersLoaded && (hasOrders || !isWaiting)
}
