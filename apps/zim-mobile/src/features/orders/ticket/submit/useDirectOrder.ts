import { useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  createOrder,
  setSuitabilityLimitConfirmationStatus,
  setTradingTfa,
  type PlacedOrder,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import type { ReviewedOrder } from '@veltra/order-form/draft/ReviewedOrder'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { explainRefusal } from '@veltra/orders/form/refusal'
import { useRefusedCode } from '@veltra/orders/hooks/useRefusedCode'
import { hasTradingTfaForOrderCreationSelector } from '@veltra/user-account/tradingProtection'
import { useOrderRequest } from '../../lostOrders/useOrderRequest'
import { useSuitabilityQuestion } from '../hooks/useSuitabilityQuestion'
import { useTradingCode } from '../hooks/useTradingCode'
import { showOrderEnd, showOrderPlaced } from '../orderToasts'

interface DirectOrderOptions {
  onReduceOnly: (reason: ReduceOnlyReason) => void
  /** An order goes out without a prompt, so that nothing but a pause keeps a second press away. */
  onSentAtOnce: () => void
}

/**
 * Sends an order as it was checked, without a review, after the second factor where the account asks for it. One order is under
 * way at a time, from the request until its end is known; that includes the question whether it suits the user.
 */
export const useDirectOrder = ({ onReduceOnly, onSentAtOnce }: DirectOrderOptions) => {
  const { dispatch, getState } = useStore<RootState>()
  const isUnderWay = useRef(false)
  const checked = useRef<ReviewedOrder>(undefined)
  const end = () => {
    isUnderWay.current = false
  }
  const request = useOrderRequest<PlacedOrder>(outcome => {
    if (checked.current) showOrderEnd(outcome, checked.current, getState())
  })

  const mayAskForCode = useRefusedCode(hasTradingTfaForOrderCreationSelector)
  const askAfterAll = async () => {
    const isNew = await mayAskForCode()
    end()
    if (isNew) begin()
  }

  const send = async () => {
    const order = checked.current
    if (!order || isUnderWay.current || loadingActionSelector(getState(), createOrder.type)) return
    isUnderWay.current = true
    const outcome = await request(order.pair, tell => createOrder(order, tell))
    if (outcome.name === 'accepted') {
      showOrderPlaced(outcome.result, order, getState())
      dispatch(setSuitabilityLimitConfirmationStatus(null))
    }
    const refusal = outcome.name === 'refused' ? explainRefusal(outcome.error) : undefined
    if (refusal?.name === 'code') return void askAfterAll()
    if (refusal?.name === 'suitability') return void askWhetherSuitable()
    if (refusal?.name === 'reduce-only') onReduceOnly(refusal.reason)
    end()
  }

  const begin = useTradingCode({
    enabled: useSelector(skipOrderConfirmationSelector),
    onReady: code => {
      if (code) dispatch(setTradingTfa(code))
      else onSentAtOnce()
      void send()
    },
  })
  const askWhetherSuitable = useSuitabilityQuestion({
    onConfirmed: () => {
      end()
      begin()
    },
    onCanceled: end,
  })
  return (order: ReviewedOrder) => {
    checked.current = order
    begin()
  }
}
