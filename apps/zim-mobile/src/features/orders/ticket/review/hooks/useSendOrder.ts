import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { createOrder, setTradingTfa, type PlacedOrder } from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { explainRefusal } from '@veltra/orders/form/refusal'
import { useOrderRequest } from '../../../lostOrders/useOrderRequest'
import { showOrderEnd } from '../../orderToasts'
import { openCanadianPanel } from '../openCanadianPanel'
import type { Outcomes } from './outcomes'

/** Sends the order that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendOrder = (reviewed: ReviewedOrder | undefined, outcomes: Outcomes) => {
  const { dispatch, getState } = useStore<RootState>()

  const request = useOrderRequest<PlacedOrder>(end => {
    if (reviewed) showOrderEnd(end, reviewed, getState())
    if (end.name === 'refused' && explainRefusal(end.error).name === 'canadian-limit') {
      openCanadianPanel(getState())
    }
  })

  return async (code?: string) => {
    if (!reviewed) return
    if (code) dispatch(setTradingTfa(code))
    const end = await request(reviewed.pair, tell => createOrder(reviewed, tell))
    if (end.name === 'accepted') return outcomes.onAccepted(end.result)
    if (end.name === 'busy') return outcomes.onBusy()
    if (end.name === 'unknown') return outcomes.onFailed()
    const refusal = explainRefusal(end.error)
    if (refusal.name === 'reduce-only') return outcomes.onReduceOnly(refusal.reason)
    if (refusal.name === 'code') return outcomes.onCodeRefused()
    if (refusal.name === 'suitability') return outcomes.onLimitExceeded()
    if (refusal.name === 'canadian-limit') openCanadianPanel(getState())
    outcomes.onFailed()
  }
}
