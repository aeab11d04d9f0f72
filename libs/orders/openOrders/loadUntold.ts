import { fetchDirect } from '@veltra/api/apiSlice/actions/openOrders'
import { spotOpenOrdersSelector } from '@veltra/api/apiSlice/selectors'
import type { RootState } from '@veltra/framework/state'
import type { OrderOutcome } from '@veltra/order-form/outcome'

/** Asks for a new order that may be open and of which the feed has told nothing by now, as when it is lost. */
export const loadUntold = ({ orderId, rest }: OrderOutcome, state: RootState) => {
  const mayBeOpen = rest === 'waits' || rest === 'unknown'
  return mayBeOpen && !spotOpenOrdersSelector(state)?.[orderId] ? [fetchDirect()] : []
}
