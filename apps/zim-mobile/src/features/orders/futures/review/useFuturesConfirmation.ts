import { useState } from 'react'
import { useStore } from 'react-redux'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { RootState } from '@veltra/framework/state'
import { futuresApiService } from '@veltra/futures/api/service'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import { readEditOutcome } from '@veltra/futures/editOrder/outcome'
import { reviewedFuturesEditSelector } from '@veltra/futures/editOrder/selectors'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import {
  reviewedFuturesOrderSelector,
  type PlacedFuturesOrder,
} from '@veltra/futures/orderForm/reviewedOrder'
import { readNewOutcome } from '@veltra/futures/trading/outcome'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { applyOutcome, getAcceptedAs, isUnfilled, type AcceptedAs } from '@veltra/order-form/outcome'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useLaterOutcome } from '@veltra/order-form/useLaterOutcome'
import { useOrderRequest } from '../../lostOrders/useOrderRequest'
import { showFuturesOrderEnd, showFuturesOrderFailure } from '../orderToasts'

/** Null while the order is reviewed. */
export type FuturesOrderStatus = 'sending' | AcceptedAs | 'edited' | 'rejected' | 'unknown' | null

const FAILURES = { busy: null, refused: 'rejected', unknown: 'unknown' } as const

const readReview = (state: RootState, isEditing: boolean) => {
  if (isEditing) {
    const edit = reviewedFuturesEditSelector(state)
    return (
      edit && {
        ...edit,
        submit: (tell: Tell<PlacedFuturesOrder>) => submitFuturesEditOrder(edit, tell),
        read: (_orderId: string, patience: number) =>
          readEditOutcome(edit.request, futuresApiService, patience),
      }
    )
  }
  const order = reviewedFuturesOrderSelector(state)
  return (
    order && {
      ...order,
      submit: (tell: Tell<PlacedFuturesOrder>) => submitFuturesOrder(order, tell),
      read: (orderId: string, patienceInMs: number) =>
        readNewOutcome(orderId, futuresApiService, order.request, { patienceInMs }),
    }
  )
}

/** Leads a new order, or the change of an open one, from its review to its end. */
export const useFuturesConfirmation = (context: TradingActionContext) => {
  const store = useStore<RootState>()
  const { getState } = store
  const isEditing = context === TradingActionContext.EDIT
  /** What the user sees is what is sent, whatever becomes of the form. */
  const [review] = useState(() => readReview(getState(), isEditing))
  const [status, setStatus] = useState<FuturesOrderStatus>(null)
  const [placed, setPlaced] = useState<PlacedFuturesOrder>()
  const tellElsewhere = (end: MoneyEnd<PlacedFuturesOrder>) => showFuturesOrderEnd(store, end, context)
  const requestEdit = useMoneyRequest(tellElsewhere)
  const requestOrder = useOrderRequest(tellElsewhere)
  const leave = useLeaveScreen()
  const order = review && 'instrument' in review ? review : undefined

  const send = async () => {
    if (!review) return
    setStatus('sending')
    const end = await (order ? requestOrder(order.instrument, review.submit) : requestEdit(review.submit))
    // The search for it tells how that ends.
    if (end.name === 'unknown' && order) return leave()
    if (end.name !== 'accepted') {
      showFuturesOrderFailure(getState(), end, context)
      return setStatus(FAILURES[end.name])
    }
    const acceptedAs = getAcceptedAs(end.result)
    setPlaced(end.result)
    setStatus(isEditing && acceptedAs === 'created' ? 'edited' : acceptedAs)
  }
  const outcome = useLaterOutcome(placed?.outcome, review?.read)
  return {
    order: review && outcome ? applyOutcome(review.summary, outcome) : review?.summary,
    outcome,
    status: outcome && isUnfilled(outcome) ? 'unfilled' : status,
    send,
  } as const
}
