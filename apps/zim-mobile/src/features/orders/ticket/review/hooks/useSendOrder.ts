import { useStore } from 'react-redux'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import type { RootState } from '@veltra/framework/state'
import { createOrder, setTradingTfa, type PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { useOrderRequest } from '../../../lostOrders/useOrderRequest'

/** Sends the order that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendOrder = (reviewed: ReviewedOrder | undefined, tellElsewhere: Tell<PlacedOrder>) => {
  const { dispatch } = useStore<RootState>()
  const request = useOrderRequest(tellElsewhere)
  return async (code?: string): Promise<MoneyEnd<PlacedOrder>> => {
    if (!reviewed) return { name: 'busy' }
    if (code) dispatch(setTradingTfa(code))
    return request(reviewed.pair, tell => createOrder(reviewed, tell))
  }
}
