import { useSelector } from 'react-redux'
import { futuresCreateOrderCreatedOrderIdSelector } from '@veltra/futures/orderForm/selectors'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { useFuturesFills } from '@veltra/orders/hooks/useFuturesFills'

/** What the order that was just placed came to at market, once the user's trades tell of all of it. */
export const useTradedTotal = ({ orderType, amount }: FuturesOrderSummary) => {
  const fills = useFuturesFills(useSelector(futuresCreateOrderCreatedOrderIdSelector))
  return orderType === 'market' && fills?.volume.eq(amount) ? fills.cost.toNumber() : undefined
}
